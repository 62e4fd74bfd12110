/*
 * Lets the player use the events and offers of the home screen, and notes in the diary what came
 * of it. Each entry is opened through Visit; where one may be missing, Reach looks first and the
 * event is skipped. Inside, the visited window is kept, while others on top of it count as
 * interruptions that Await answers. That path also feeds NoteWindow, which catches deeds that show
 * only as a window, such as a prize. The season and album last seen stay in fields, so that a
 * change can be told from a first sight.
 */
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Jigsaw;
using Kestrane.Game.Features.Events.Jigsaw.Screens;
using Kestrane.Game.Features.Events.SeasonPass;

namespace Kestrane.MonthOfPlay;

/// <content>The events and offers of the home screen.</content>
sealed partial class Player
{
    QVWindow? lastNoted;
    string? passSeason;
    string? albumName;

    void NoteWindow(QVWindow window)
    {
        // AnswerWindow may come here in many rounds with the same window; without this, one prize
        // would count several times.
        if (window == lastNoted)
            return;
        // Remembered even when no deed fits, so a window has one chance to be known by its text.
        lastNoted = window;
        Deed? deed = TopName switch
        {
            "OpenCardPackController" => Deed.Pack,
            "RewardPopup" when stage.Sees("Daily Rewards") => Deed.CheckIn,
            "RewardPopup" when stage.Sees("Cup Reward!") => Deed.CupPrize,
            "SurvivalRunRewardsPopup" when stage.Sees("Claim") => Deed.RunWon,
            _ => null,
        };
        if (deed is not null)
            diary.Note(deed.Value);
    }

    void CheckIn() => Visit("Gifts", () => TryTouch("Claim"));

    void BuyStarterPack() =>
        Visit("Sale", () =>
        {
            Touch("$1.99");
            Follow("Take");
            // Await tests before it answers, so the thanks are seen before their window is
            // dismissed.
            Await("the store's thanks", () => stage.Sees("Thank you!"));
            diary.Note(Deed.Purchase);
        });

    void JoinRun()
    {
        if (Reach("Run") is null)
            return;
        Visit("Run", () =>
        {
            Timetable.CheckRun(isOffered: Reach("Join") is not null);
            if (!TryTouch("Join"))
                return;
            Follow("Start");
            diary.Note(Deed.RunJoined);
        });

        // A fresh run leads straight into its first level.
        if (IsAtBoard)
            GoHome();
    }

    void JoinCup()
    {
        if (Reach("Cup") is null)
            return;
        Visit("Cup", () =>
        {
            TryTouch("Continue");
            Follow("Start");
            diary.Note(Deed.CupJoined);
        });
    }

    /// <summary>Waits for a button in the windows that follow one another, and leaves them alone meanwhile.</summary>
    void Follow(string button)
    {
        // Taking the top window as the visited one in each round is what keeps Answer off it. The
        // button is not tried until the window has finished opening.
        Await($"'{button}' within reach", () => (visited = Top) is QVWindow { FinishedOpen: true } && TryTouch(button));
        stage.Seconds(0.5);
    }

    void LayPieces()
    {
        if (Reach("Jigsaw") is null)
            return;
        Visit("Jigsaw", () =>
        {
            TryTouch("Got it!");
            Await("the jigsaw", () => (visited = Top) is JigsawPuzzlePopup && Find.First<JigsawBoardUI>()!.Slots.Count > 0);
            // The pause is chosen after a piece is laid: 3 seconds of calm if the stage is now
            // full, otherwise 0.3. The tray is then looked up again, and a missing one ends the
            // loop.
            for (Settle(); Find.First<JigsawTray>()?.Pieces.Any(piece => piece.IsInteractable) == true; Settle(Pause()))
            {
                stage.Lay();
                diary.Note(Deed.Piece);
            }
        });

        static double Pause() => JigsawPuzzleManager.IsStageFull ? 3 : 0.3;
    }

    // The pass is left alone before its season ends, so that there are missed rewards to be paid.
    void ClaimPass()
    {
        if (Reach("Rori Zedu") is null)
            return;
        Visit("Rori Zedu", () =>
        {
            // Comes before the claim, so a new season is noted even when there is nothing to
            // claim.
            NoteChange(ref passSeason, BattlePassUserData.CurrentSeasonId, Deed.NewPass);
            if (BattlePassManager.GetTimeRemaining() > TimeSpan.FromDays(2) && TryTouch("Claim All"))
                diary.Note(Deed.PassClaim);
        });
    }

    void OpenPacks()
    {
        if (Reach("Cards") is null)
            return;
        Visit("Cards", () =>
        {
            // Visit took the top window; keeping the lowest instead lets Settle answer whatever
            // has opened above it.
            visited = QVModal.OpenModals[0];
            var name = StampCollectionManager.AlbumDefinition!.displayName;
            stage.QVAssert(stage.Sees(name), "the album shows its season's name");
            NoteChange(ref albumName, name, Deed.NewAlbum);
            // Settles first, so that windows left by the last pack are answered before the button
            // is sought. A button out of reach ends the loop too, even with packs left.
            do
                Settle();
            while (StampCollectionUserData.GetUnopenedPackCount() > 0 && TryTouch("Open Pack"));
        });
    }

    void NoteChange(ref string? known, string seen, Deed deed)
    {
        // The first sight only sets the value: seeing A, A and then B notes one deed, at B.
        if (known is not null && known != seen)
            diary.Note(deed);
        known = seen;
    }
}
