using System.Diagnostics;
using SlimeFarm.ContentBuilder;

// ContentBuilder CONTENT OUTPUT [FONTS]: bakes what designers write into what the game loads.
if (args.Length < 2)
{
    Console.Error.WriteLine("usage: ContentBuilder CONTENT OUTPUT [FONTS]");
    return 2;
}
var (content, output) = (args[0], args[1]);
var clock = Stopwatch.StartNew();
try
{
    var pictures = new ArtBaker(Path.Combine(content, "art"), Path.Combine(output, "art")).Bake();
    foreach (var warning in args.Length > 2 ? FontBaker.Bake(args[2], Path.Combine(output, "fonts")) : [])
        Console.Error.WriteLine("warning: " + warning);
    Console.WriteLine($"Content baked in {clock.Elapsed.TotalSeconds:0.0} s: {pictures.Count} pictures.");
    return 0;
}
catch (Exception e) when (e is BakeException or AggregateException)
{
    foreach (var error in e is AggregateException many ? many.Flatten().InnerExceptions : [e])
        Console.Error.WriteLine("error: " + (error is BakeException ? error.Message : error.ToString()));
    return 1;
}
