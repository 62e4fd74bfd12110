namespace Kestrane.ContentBuilder;

/// <summary>Remembers where each name was given, so that a second one is refused with both places.</summary>
sealed class Places(StringComparer? names = null)
{
    readonly Dictionary<string, string> first = new(names);

    public void Claim(string name, string place)
    {
        if (!first.TryAdd(name, place))
            throw new RecipeException(place, $"'{name}' is there already, in {first[name]}.");
    }
}
