namespace Kestrane.Game.Ui.Localization;

/// <summary>The tables that the texts of a language are sorted into, a file each.</summary>
public enum XMLDatabase
{
    /// <summary>Everything that has no table of its own. It is the only one that a language must have.</summary>
    General,
    PlayerInfoStatic,
    Tutorial,
    Data,
    Quests,
    Notes,
    SpecialEvents,
}
