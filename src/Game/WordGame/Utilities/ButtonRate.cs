namespace Kestrane.Game.WordGame.Utilities;

/// <summary>Goes to the game's page in the store.</summary>
public sealed class ButtonRate : MyButton
{
    protected override void OnButtonClick() => CUtils.RateGame();
}
