/*
 * Puts an editor of packs into a titled panel and gives it its arguments. The view takes a
 * finished editor from its derived class, lays it out and exposes it as Editor; the presenter
 * finds the UICommonSteamShareParams among its parameters and passes them to that editor's Setup.
 * The sealed pairs at the end only choose which editor and which kind of pack belong together.
 */
namespace SlimeFarm;

/// <summary>The panel around one editor. Closing it makes nothing and throws nothing away.</summary>
public abstract class UIPanelUploaderView : UIViewBase
{
    protected UIPanelUploaderView(UICommonShareEditor editor, EPackKind kind)
    {
        Editor = editor;
        (editor.Anchors, editor.Margin) = (Anchors.Fill, new Edges(Theme.PanelPadding, 138, Theme.PanelPadding, 28));
        // The dim does not close the panel; that is left to the panel's own Closed, which hides
        // the view.
        AddDim(closes: false);
        Body.Add(new CenterPanel("UI/pack") { TitleKey = $"Packs.Kind.{kind}", Closed = HideNormal, Children = { editor } });
    }

    public UICommonShareEditor Editor { get; }
}

/// <summary>
/// The new() constraint asks for a view without constructor arguments, hence the empty parentheses
/// of the views below.
/// </summary>
public abstract class UIPanelUploaderPresenter<TView> : UIPresenterBase<TView> where TView : UIPanelUploaderView, new()
{
    /// <summary>Here and not when it shows: a panel that is still fading out is given its arguments, but is not shown anew.</summary>
    protected override void OnSetupCustomParameters()
    {
        // Without parameters of this type Setup is not called and the editor stays as it was.
        if (TryGetParameter<UICommonSteamShareParams>(out var parameters))
            View.Editor.Setup(parameters);
    }
}

public sealed class UIPanelDecoPackUploaderView() : UIPanelUploaderView(new UICommonShareDecorationPackage(), EPackKind.DecorationPack);

public sealed class UIPanelDecoPackUploaderPresenter : UIPanelUploaderPresenter<UIPanelDecoPackUploaderView>;

public sealed class UIPanelDecoItemUploaderView() : UIPanelUploaderView(new UICommonShareDecorationItem(), EPackKind.DecorationItem);

public sealed class UIPanelDecoItemUploaderPresenter : UIPanelUploaderPresenter<UIPanelDecoItemUploaderView>;

public sealed class UIPanelBackgroundItemUploaderView() : UIPanelUploaderView(new UICommonShareBackgroundItem(), EPackKind.BackgroundItem);

public sealed class UIPanelBackgroundItemUploaderPresenter : UIPanelUploaderPresenter<UIPanelBackgroundItemUploaderView>;

public sealed class UIPanelBackgroundSetItemUploaderView()
    : UIPanelUploaderView(new UICommonShareBackgroundSetItem(), EPackKind.BackgroundSet);

public sealed class UIPanelBackgroundSetItemUploaderPresenter : UIPanelUploaderPresenter<UIPanelBackgroundSetItemUploaderView>;
