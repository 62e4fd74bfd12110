using Kestrane.Game.WordGame.Utilities;
namespace Kestrane.Game.Rating;

/// <summary>Goes to the game's page in the store.</summary>
public sealed class ButtonRate : MyButton
{
    protected override void OnButtonClick() => CUtils.RateGame();
}
