namespace Kestrane.Game.WordGame.Wheel;

/// <content>
/// Lets a feature ask the player to pick a letter of the wheel, and scale its own items around it. The game does not call these.
/// </content>
public sealed partial class Pan
{
    Action<char>? onHandLetterPicked;

    public bool IsHandPickModeActive() => onHandLetterPicked is not null;

    /// <summary>Waits for a letter.</summary>
    public void EnterHandPickMode(Action<char> onPicked)
    {
        onHandLetterPicked = onPicked;
        Log.Info("[Pan] Hand pick mode enabled - tap a letter to select it");
    }

    public void ExitHandPickMode() => onHandLetterPicked = null;

    /// <summary>Reports the tapped letter to the waiting caller.</summary>
    public void OnLetterTappedInPickMode(int letterIndex)
    {
        Log.Info($"[Pan] OnLetterTappedInPickMode called with index: {letterIndex}, isActive: {IsHandPickModeActive()}");
        if (onHandLetterPicked is not { } tell)
        {
            Log.Info("[Pan] Pick mode not active or callback is null, ignoring");
        }
        else if (letterIndex < 0 || letterIndex >= PanWord.Length)
        {
            Log.Error($"[Pan] Invalid letter index: {letterIndex}, panWord length: {PanWord.Length}");
        }
        else
        {
            Log.Info($"[Pan] Hand picked letter: {PanWord[letterIndex]} from panWord: {PanWord}");
            ExitHandPickMode();
            tell(PanWord[letterIndex]);
        }
    }

    /// <summary>Scales an item down as the number of items grows.</summary>
    public static void ScaleOnLevel(Node item, int numItems) =>
        item.Scale = new(numItems <= 6 ? 1 : numItems > 10 ? 0.5f : 1.6f - 0.2f * ((numItems + 1) / 2));

    /// <summary>Resets the ring's scale.</summary>
    public void AdjustCircle() => circle.Scale = new(1);
}
