using Kestrane.ContentBuilder;

if (args.Length != 2)
{
    Console.Error.WriteLine("usage: ContentBuilder CONTENT-FOLDER PACKED-FOLDER");
    return 2;
}

try
{
    new Workshop(args[0], args[1]).PackAll();
    return 0;
}
catch (AggregateException e) when (e.InnerExceptions.All(inner => inner is RecipeException))
{
    foreach (var inner in e.InnerExceptions)
        Console.WriteLine(inner.Message);
    return 1;
}
catch (RecipeException e)
{
    Console.WriteLine(e.Message);
    return 1;
}
