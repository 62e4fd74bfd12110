/*
 * Packs a content folder through Workshop and ends with 0 when done, 1 when only recipes are at
 * fault, 2 when called wrongly.
 */
using Kestrane.ContentBuilder;
using SkiaSharp;

if (args.Length != 2)
{
    Console.Error.WriteLine("usage: ContentBuilder CONTENT-FOLDER PACKED-FOLDER");
    return 2;
}

// Until then it uses only the oldest instructions of the processor.
SKGraphics.Init();
try
{
    new Workshop(args[0], args[1]).PackAll();
    return 0;
}
catch (Exception e) when (Causes(e).All(cause => cause is RecipeException))
{
    foreach (var message in Causes(e).Select(cause => cause.Message).Distinct())
        Console.WriteLine(message);
    return 1;
}

// Flattened, as failures may be nested; a single cause of another kind leaves the exception
// uncaught.
static IEnumerable<Exception> Causes(Exception e) => e is AggregateException all ? all.Flatten().InnerExceptions : [e];
