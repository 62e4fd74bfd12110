namespace Kestrane.Game.Ui.Mascots;

/// <summary>The poses of the <see cref="Mascot"/>; each is a picture of that name.</summary>
public enum Mood
{
    Hello,
    Curious,
    Happy,
    InLove,
    Worried,
    Sad,
}
