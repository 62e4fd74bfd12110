namespace Kestrane.Game.Core.Hooks;

/// <summary>A feature's button on the home screen. Its functions are evaluated when it is shown and then once a second.</summary>
/// <param name="Title">In English; it is translated like every label.</param>
/// <param name="Picture">The path of a resource.</param>
/// <param name="Side">Where it stands; entries of one side follow the list of features.</param>
/// <param name="Open">What a tap does.</param>
public sealed record HomeEntry(string Title, string Picture, Side Side, Action Open)
{
    /// <summary>A plain second line for a title that does not say what it names.</summary>
    public string Subtitle { get; init; } = "";

    /// <summary>The colours of its feature.</summary>
    public Skin Skin { get; init; } = Skin.Violet;

    public Func<bool> IsShown { get; init; } = () => true;

    /// <summary>For a picture that changes: the one of the moment.</summary>
    public Func<string>? CurrentPicture { get; init; }

    /// <summary>What asks for attention, such as "2", "!" or "Full"; empty for nothing.</summary>
    public Func<string> Badge { get; init; } = () => "";

    /// <summary>Whether it shows a tick, beside its badge if it has one.</summary>
    public Func<bool> IsDone { get; init; } = () => false;

    /// <summary>Whether the classic interface, which has no home screen, shows it on the game screen.</summary>
    public bool IsOnClassicCanvas { get; init; }

    /// <summary>Whether the level-complete screen points it out when it has appeared since the player was last at home.</summary>
    public bool IsAnnounced { get; init; }

    /// <summary>What stands below it, such as "2d 5h"; empty for nothing.</summary>
    public Func<string> Timer { get; init; } = () => "";
}
