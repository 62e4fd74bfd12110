using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>One day of the calendar: a tile that can be played, a medal once it is won, or a pale number.</summary>
sealed class CellView(Action tapped) : Component
{
    /// <summary>How long after the calendar has opened a new medal lands on its day.</summary>
    public const double SecondsToLand = 0.85;

    const int NoDate = -1;

    static readonly Plate halo =
        Plate.Flat(Skin.Green.Top) with { Corner = 0.3f, Rim = Skin.Green.Foot, RimWidth = 9, Shadow = 8 };

    (SKColor Show, SKColor Hide) colors = (Palette.Ink, Palette.Ink.Fade(0.35f));
    Node haloObj = null!;
    Image tile = null!;
    Label dateText = null!;
    Image medal = null!;
    QVButton button = null!;

    /// <summary>The day of the month; -1 while it shows none.</summary>
    public int Date { get; private set; } = NoDate;

    public bool IsActiveCell { get; private set; }

    public void HideComponents()
    {
        Date = NoDate;
        SetActiveCell(false);
        MarkIncomplete();
        medal.StopTweens();
        medal.Node.StopTweens(); // A new one may still be on its way to another month's day.
        medal.Node.Scale = Vector2.One;
    }

    /// <param name="date">The day of the month.</param>
    /// <param name="bgImage">Null for a day of a neighbouring month.</param>
    public void SetDate(int date, Painting? bgImage)
    {
        (Date, dateText.Text, Node.Name) = (date, $"{date}", bgImage is null ? "Neighbour" : $"Day {date}");
        (tile.Painting, tile.Enabled) = (bgImage, bgImage is not null);
        medal.Color = Palette.White.Fade(tile.Enabled ? 1 : 0.3f);
        ApplyColor();
    }

    public void SetActiveCell(bool isActive)
    {
        IsActiveCell = button.Enabled = isActive;
        ApplyColor();
    }

    public void UpdateSprite(Painting sprite) => tile.Painting = sprite;

    public void MarkCompleted() => (medal.Node.ActiveSelf, dateText.Node.ActiveSelf) = (true, false);

    public void MarkIncomplete() => (medal.Node.ActiveSelf, dateText.Node.ActiveSelf) = (false, true);

    public void UpdateColors(SKColor active, SKColor inactive)
    {
        colors = (active, inactive);
        ApplyColor();
    }

    public void ShowHalo(bool visible) => haloObj.SetShown(visible);

    public void AnimateGoldMedal()
    {
        const double fall = 0.35;
        Node.BringToFront();
        medal.Node.Scale = Vector2.Zero;
        medal.Node.After(SecondsToLand - fall, () =>
        {
            medal.Node.Scale = new(3.2f);
            medal.FadeTo(0, 0.1).From();
            medal.Node.ScaleTo(1, fall).Ease(Ease.InCubic).Then(Land);
        });
    }

    protected override void OnCreated()
    {
        var look = Node.Part("Look", Fill());
        haloObj = look.Plate(halo, Fill(-9)).Node;
        haloObj.Hide();
        tile = look.Plate(Plates.Tile, Fill());
        dateText = tile.Node.Heading("", at => at.Fill(bottom: 8), 58);
        medal = tile.Node.Picture("DailyChallenge/Medal", Middle(), 112);
        button = Buttons.Pressable(Node, look, tapped);
    }

    void Land()
    {
        Node.PunchScale(0.2f, 0.35, elasticity: 0.5f);
        Node.Glitter();
        Sound.Play("Star");
    }

    void ApplyColor() => dateText.Color = IsActiveCell ? colors.Show : colors.Hide.Fade(tile.Enabled ? 1 : 0.4f);
}
