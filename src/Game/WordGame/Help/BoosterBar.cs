/*
 * Builds the three booster buttons in a row and keeps them up to date. BoosterManager's signals
 * lead to new prices and visibility, and move the source of the flying sparks to the booster used
 * last. Tutorials go through PopupQueue, and OnUpdate draws attention to the first button while
 * the board's ClueTimer shows an idle player.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Help;

/// <summary>The boosters in a row. The first one wiggles when the player has made no progress for a while.</summary>
public sealed class BoosterBar(WordRegion board, FlyLayer flights) : Component
{
    const double SecondsToNextWave = 2.5;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    /// <summary>
    /// Introduce and OnBoosterUsedRefresh index this by (int)type, so the order in which OnCreated
    /// builds the buttons must match the values of BoosterType. It is empty until then, which makes
    /// IsEmpty true.
    /// </summary>
    BoosterButton[] buttons = [];
    double nextWave;

    public bool IsEmpty => !Array.Exists(buttons, static button => button.IsRunning);

    /// <summary>Starts the tutorial of the first booster that the player has not seen yet.</summary>
    public void IntroduceNew()
    {
        // Searches in the order of the row, so with both Hand and Wand unlocked but unseen, Hand
        // is introduced and Wand is left for a later call.
        if (Array.Find(buttons, IsNews) is { } button)
            Introduce(button.Type);

        static bool IsNews(BoosterButton button) =>
            BoosterManager.IsBoosterUnlocked(button.Type) && !BoosterPrefs.HasSeenBoosterFtue(button.Type);
    }

    /// <summary>Starts a booster's tutorial; false if its button is hidden.</summary>
    public bool Introduce(BoosterType type)
    {
        var button = buttons[(int)type];
        // Only queued here; the button's own Introduce checks IsRunning again when the turn comes,
        // as it may have been hidden by then.
        if (button.IsRunning)
            PopupQueue.Add(PopupTurn.Tutorial, button.Introduce);
        return button.IsRunning;
    }

    public void UpdatePrices() => Array.ForEach(buttons, button => button.UpdateSingleBoosterDisplay());

    public void UpdateVisibility() => Array.ForEach(buttons, button => button.UpdateVisibility());

    protected override void OnCreated()
    {
        Node.Add(new StackLayout { Spacing = 30, Align = Align.Middle });
        buttons =
        [
            BoosterButton.Build(Node, BoosterType.Spatula, Middle(), board.SpatulaClick),
            BoosterButton.Build(Node, BoosterType.Hand, Middle(), board.HandClick),
            BoosterButton.Build(Node, BoosterType.Wand, Middle(), board.WandClick),
        ];
        flights.SparkSource = buttons[0].Node;
        buttons[0].Node.Add(new AdHintButton(board));
        Array.ForEach(buttons, button => button.Looks.Button.OnStrayTap.Add(() => Notice(button)));
        BoosterManager.OnBoosterUsed.Add(OnBoosterUsedRefresh, this);
        BoosterManager.OnBoosterInventoryChanged.Add(OnBoosterInventoryRefresh, this);
    }

    protected override void OnUpdate()
    {
        if (board.ClueTimer < patience || Time.Ambient < nextWave || !buttons[0].IsRunning || !MainController.Instance.IsPlaying)
            return;
        // Sets the pause between wiggles: one at 40 seconds lets the next come at 42.5 at the
        // earliest, if the player is still idle.
        nextWave = Time.Ambient + SecondsToNextWave;
        buttons[0].Looks.Picture.Node.ShakeRotation(9, 0.7, vibrato: 12, randomness: 0);
    }

    static void Notice(BoosterButton button) => button.Looks.Tag.Node.Bump(0.25f);

    void OnBoosterUsedRefresh(BoosterType type)
    {
        UpdatePrices();
        flights.SparkSource = buttons[(int)type].Node;
        Notice(buttons[(int)type]);
    }

    void OnBoosterInventoryRefresh(BoosterType type, int count)
    {
        UpdatePrices();
        UpdateVisibility();
    }
}
