namespace Kestrane.Game.Dialogs;

/// <summary>The dialogs that others than their makers open.</summary>
public enum DialogType
{
    /// <summary>A level is won.</summary>
    Win,

    /// <summary>How a word is traced.</summary>
    HowtoPlay,

    /// <summary>Where coins come from.</summary>
    Shop,

    /// <summary>The gift that extra words fill.</summary>
    ExtraWord,

    /// <summary>Coins that came with a message.</summary>
    ClaimMessage,
}
