namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>A picture of a season's bundle: its sheet, and its place there in reading order.</summary>
sealed record SpriteRequest(string Sheet, int Index)
{
    /// <summary>
    /// Reads "wildlife/3", and the three names of a cover: "category_icon/1/3", "categories_1/3", "categories/3".
    /// </summary>
    public static SpriteRequest? Parse(string spriteName) => spriteName.Split('/') switch
    {
        ["category_icon", var number, var index, ..] => Of($"categories_{number}", index),
        ["category_icon", ..] => null,
        ["categories", var index, ..] => Of("categories_1", index),
        [var sheet, var index, ..] => Of(sheet, index),
        _ => null,
    };

    /// <summary>Why a name cannot be parsed.</summary>
    public static string FaultOf(string spriteName) => spriteName.Split('/') switch
    {
        [_] => $"Invalid sprite name '{spriteName}'",
        ["category_icon", _] => $"Invalid category sprite name '{spriteName}'",
        var parts => $"Invalid sprite index for request '{parts[^1]}'",
    };

    static SpriteRequest? Of(string sheet, string index) => int.TryParse(index, out var place) ? new(sheet, place) : null;
}
