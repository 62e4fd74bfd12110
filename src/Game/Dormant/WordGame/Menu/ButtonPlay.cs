using Kestrane.Game.Core.Classic;

namespace Kestrane.Game.Dormant.WordGame.Menu;

/// <summary>Loads a scene. The game uses <c>Fader</c>.</summary>
public sealed class ButtonPlay : MyButton
{
    public int GotoIndex { get; init; } = 1;

    public bool UseScreenFader { get; init; }

    protected override void OnButtonClick() => CUtils.LoadScene(GotoIndex, UseScreenFader);
}
