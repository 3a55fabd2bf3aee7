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
var errors = new List<string>();
try
{
    var sounds = Task.Run(() => new SoundBaker().Bake(content, output));
    var pictures = new ArtBaker(Path.Combine(content, "art"), Path.Combine(output, "art")).Bake();
    IconBaker.Bake(Path.Combine(content, "art", "App", "icon.svg"), Path.Combine(output, "icon.ico"));
    errors.AddRange(RecordBaker.Bake(content, output, pictures));
    BakedFile.Copy(Path.Combine(content, "data", "animations.json"), Path.Combine(output, "data", "animations.json"));
    errors.AddRange(sounds.Result.Errors);
    foreach (var warning in args.Length > 2 ? FontBaker.Bake(args[2], Path.Combine(output, "fonts")) : [])
        Console.Error.WriteLine("warning: " + warning);
    Console.WriteLine($"Content baked in {clock.Elapsed.TotalSeconds:0.0} s: {pictures.Count} pictures, {sounds.Result.Made} new sounds.");
}
catch (Exception e) when (e is BakeException or AggregateException)
{
    foreach (var error in e is AggregateException many ? many.Flatten().InnerExceptions : [e])
        errors.Add(error is BakeException ? error.Message : error.ToString());
}
foreach (var error in errors)
    Console.Error.WriteLine("error: " + error);
return errors.Count == 0 ? 0 : 1;
