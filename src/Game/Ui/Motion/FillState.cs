namespace Kestrane.Game.Ui.Motion;

/// <summary>How full a bar is, as far as its base shows it.</summary>
public enum FillState
{
    Inactive,
    Normal,
    Complete,
}
