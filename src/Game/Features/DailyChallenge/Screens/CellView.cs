/*
 * Shows one day by switching parts that are created once. Cells are reused from month to month, so
 * SetDate sets anew all that depends on the day, and SetNeighbour builds on it. The halo is left
 * out of both and changes only through ShowHalo.
 */
using System.Numerics;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>One day of the calendar: a tile that can be played, a medal once it is won, or a pale number.</summary>
sealed class CellView(Action tapped) : Component
{
    static readonly Plate playable = Plates.Tile with { Corner = 0.26f };
    static readonly Plate today = Plates.GoldTile with { Corner = 0.26f };
    static readonly Plate locked = Plate.Flat(Palette.Ink.Fade(0.07f)) with { Corner = 0.26f };
    static readonly Plate ring =
        Plate.Flat(Skin.Green.Top) with { Corner = 0.3f, Rim = Skin.Green.Foot, RimWidth = 9, Shadow = 8 };

    Node halo = null!;
    Image tile = null!;
    Label dateText = null!;
    Node medal = null!;
    QVButton button = null!;

    public DateTime Date { get; private set; }

    public bool IsActiveCell { get; private set; }

    /// <summary>
    /// Read from the medal itself, so there is no second flag to keep in step.
    /// </summary>
    public bool IsCompleted => medal.ActiveSelf;

    public void SetDate(DateTime date, bool isActive, bool isCompleted)
    {
        (Date, IsActiveCell, Node.Name, tile.Enabled) = (date, isActive, $"Day {date.Day}", true);
        // Locked is decided first. Today has its gold tile only until it is won, and then looks
        // like any other playable day.
        tile.Painting = !isActive ? locked : date == DailyChallengeController.Today && !isCompleted ? today : playable;
        (dateText.Text, dateText.Color) = ($"{date.Day}", Palette.Ink.Fade(isActive ? 1 : 0.35f));
        (medal.ActiveSelf, dateText.Node.ActiveSelf) = (isCompleted, !isCompleted);
        button.Enabled = isActive;
    }

    /// <summary>Fills a cell before or after the month with a faint number.</summary>
    public void SetNeighbour(DateTime date)
    {
        // Has to come first, as it switches the tile on and colours the number, which the next
        // line then overrides.
        SetDate(date, isActive: false, isCompleted: false);
        (Node.Name, tile.Enabled, dateText.Color) = ("Neighbour", false, Palette.Ink.Fade(0.14f));
    }

    public void ShowHalo(bool visible)
    {
        // Pops in only when it was hidden, so tapping the chosen day again does not replay it.
        if (visible && !halo.ActiveSelf)
            halo.PopIn();
        halo.ActiveSelf = visible;
    }

    public void AnimateGoldMedal()
    {
        // Shrunk to nothing rather than deactivated, because IsCompleted reads the active state
        // and the screen's choice of day depends on it. The medal appears after 0.4 seconds and
        // lands at 0.75.
        medal.Scale = Vector2.Zero;
        medal.After(0.4, () =>
        {
            medal.Scale = new(2.6f);
            medal.ScaleTo(1, 0.35).Ease(Ease.InCubic).Then(Node.Glitter).Then(() => Sound.Play("Star"));
        });
    }

    protected override void OnCreated()
    {
        // Created before the tile so that it lies behind, reaching 9 units beyond it on each side.
        halo = Node.Plate(ring, Fill(-9)).Node;
        halo.Hide();
        tile = Node.Plate(playable, Fill());
        dateText = tile.Node.Heading("", at => at.Fill(bottom: 8), 58);
        medal = tile.Node.Picture("DailyChallenge/Medal", Middle(up: 2), 112).Node;
        button = Buttons.Pressable(Node, tile.Node, tapped);
    }
}
