using System.Collections.Immutable;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Operations;

namespace SlimeFarm.Game.Tests;

/// <summary>The game's code as the compiler sees it. It tells which strings can arrive somewhere, through any number of helpers.</summary>
sealed class GameSource
{
    const string Usings = """
        global using System; global using System.Collections.Generic; global using System.IO; global using System.Linq;
        global using System.Numerics; global using System.Threading; global using System.Threading.Tasks; global using SlimeFarm.Engine;
        """;

    readonly Dictionary<ISymbol, List<IOperation>> _given = new(SymbolEqualityComparer.Default);
    readonly List<IOperation> _operations = [];

    public GameSource()
    {
        var trees = Directory.GetFiles(Repository.Find("src/Game"), "*.cs", SearchOption.AllDirectories)
            .Select(static file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), path: file)).ToArray();
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(static file => !Path.GetFileName(file).StartsWith("SlimeFarm.Game"))
            .Select(static file => MetadataReference.CreateFromFile(file));
        var game = CSharpCompilation.Create("SlimeFarm.Game", [.. trees, CSharpSyntaxTree.ParseText(Usings)], libraries);
        foreach (var model in trees.Select(tree => game.GetSemanticModel(tree)))
            _operations.AddRange(Bodies(model.SyntaxTree).SelectMany(body => model.GetOperation(body).DescendantsAndSelf()));
        _operations.ForEach(Note);
    }

    /// <summary>All that stands between quotation marks.</summary>
    public IEnumerable<string> Constants => _operations.Select(static operation => operation.ConstantValue.Value).OfType<string>();

    /// <summary>
    /// The arguments of every call of a method or constructor, such as "Type.Method" or "Type..ctor", in their declared order.
    /// </summary>
    public IEnumerable<IOperation[]> Calls(string method) => _operations.OfType<IArgumentOperation>()
        .Where(argument => argument.Parameter is { } to && $"{to.ContainingType?.Name}.{to.ContainingSymbol.Name}" == method)
        .GroupBy(static argument => argument.Parent)
        .Select(static call => call.OrderBy(static argument => argument.Parameter!.Ordinal)
            .Select(static argument => argument.Value).ToArray());

    /// <summary>
    /// A pattern for each string that a value can be, and where it is written. What only the running game knows is left out.
    /// </summary>
    public IEnumerable<(string Pattern, string Place)> Strings(IOperation value) => Follow(value, ImmutableStack<IOperation>.Empty);

    static IEnumerable<SyntaxNode> Bodies(SyntaxTree tree) => tree.GetRoot().DescendantNodes(static node => !IsBody(node)).Where(IsBody);

    static bool IsBody(SyntaxNode node) => node is BaseMethodDeclarationSyntax or AccessorDeclarationSyntax or ArrowExpressionClauseSyntax
        or EqualsValueClauseSyntax or PrimaryConstructorBaseTypeSyntax;

    /// <summary>The engine's properties, such as a control's name, are used for anything and lead nowhere.</summary>
    static ISymbol? Named(IOperation value) => value switch
    {
        IParameterReferenceOperation parameter => parameter.Parameter,
        ILocalReferenceOperation local => local.Local,
        IPropertyReferenceOperation { Property: { IsIndexer: false, DeclaringSyntaxReferences.Length: > 0 } property } => property,
        IFieldReferenceOperation field => field.Field,
        _ => null,
    };

    void Note(IOperation operation)
    {
        var (target, value) = operation switch
        {
            IArgumentOperation argument => (argument.Parameter, argument.Value),
            ISimpleAssignmentOperation assignment => (Named(assignment.Target), assignment.Value),
            IVariableDeclaratorOperation variable => (variable.Symbol, variable.Initializer?.Value),
            IFieldInitializerOperation field => (field.InitializedFields[0], field.Value),
            _ => default((ISymbol?, IOperation?)),
        };
        if (target is IPropertySymbol { SetMethod: { } setter })
            Give(setter.Parameters[0], value);
        Give(target, value);
    }

    void Give(ISymbol? target, IOperation? value)
    {
        if (target != null && value != null && !_given.TryAdd(target.OriginalDefinition, [value]))
            _given[target.OriginalDefinition].Add(value);
    }

    /// <param name="value">What is looked at.</param>
    /// <param name="path">What has led there; a value can go in circles.</param>
    (string Pattern, string Place)[] Follow(IOperation value, ImmutableStack<IOperation> path)
    {
        if (path.Contains(value))
            return [];
        path = path.Push(value);
        if (value is IInterpolatedStringTextOperation text)
            return Follow(text.Text, path);
        if (value.ConstantValue.Value is string constant)
            return [(Regex.Escape(constant), PlaceOf(value))];
        if (value is IInterpolatedStringOperation or IBinaryOperation { Type.SpecialType: SpecialType.System_String })
            return PutTogether(value, path);
        IEnumerable<IOperation> sources = value switch
        {
            IConditionalOperation choice => [choice.WhenTrue, choice.WhenFalse!],
            ISwitchExpressionOperation choice => choice.Arms.Select(static arm => arm.Value),
            IInterpolationOperation part => [part.Expression],
            IConversionOperation or ICoalesceOperation => value.ChildOperations,
            _ => Named(value) is { } name ? _given.GetValueOrDefault(name.OriginalDefinition, []) : [],
        };
        return [.. sources.SelectMany(source => Follow(source, path)).Distinct()];
    }

    /// <summary>Every part can be any of its own strings. The place is where the one was written that came from elsewhere.</summary>
    (string Pattern, string Place)[] PutTogether(IOperation whole, ImmutableStack<IOperation> path)
    {
        var here = PlaceOf(whole);
        (string Pattern, string Place)[] strings = [("", here)];
        foreach (var part in whole.ChildOperations)
        {
            var ends = Follow(part, path);
            var unknown = part is IInterpolationOperation { Expression.Type.SpecialType: SpecialType.System_Int32 } ? @"\d+" : ".*";
            strings =
            [
                .. from start in strings
                   from end in ends.Length > 0 ? ends : [(unknown, here)]
                   select (start.Pattern + end.Pattern, end.Place == here ? start.Place : end.Place),
            ];
        }
        return strings;
    }

    static string PlaceOf(IOperation value)
    {
        var place = value.Syntax.GetLocation().GetLineSpan();
        return $"{Path.GetFileName(place.Path)}({place.StartLinePosition.Line + 1})";
    }
}
