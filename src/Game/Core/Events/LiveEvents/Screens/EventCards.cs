using System.Numerics;
using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>Builds cards of an event that have a shape of their own in a wide window.</summary>
public static class EventCards
{
    /// <summary>How wide each block of a card with two of them is.</summary>
    public const float BlockWidth = 840;

    /// <summary>The name of each step of a <see cref="StepsCard"/>.</summary>
    public const string StepName = "Step";

    const float Margin = 50;
    const float Gap = 30;
    const float RibbonRoom = 112;
    const float ButtonRoom = 240;

    static readonly Vector2 stepRow = new(BlockWidth, 280);
    static readonly Vector2 stepColumn = new(520, 590);

    /// <summary>A card in the theme's colours around two blocks of the usual width.</summary>
    public static (Node First, Node Second) PairCard(
        this QVWindow window, EventTheme theme, string title, float firstHeight, float secondHeight) =>
        window.PairCard(title, (BlockWidth, firstHeight), (BlockWidth, secondHeight), theme.Card);

    /// <summary>
    /// A card that explains an event in up to three pictured steps, as rows or as columns. Add its <see cref="StepsButton"/>.
    /// </summary>
    public static Node StepsCard(
        this QVWindow window, EventTheme theme, string title, params (Picture? Picture, string Text)[] steps)
    {
        var tall = (stepRow.X + 2 * Margin, RibbonRoom + steps.Length * (stepRow.Y + Gap) - Gap + ButtonRoom);
        var wide = (steps.Length * (stepColumn.X + Gap) - Gap + 2 * Margin, RibbonRoom + stepColumn.Y + ButtonRoom);
        var card = window.Card(title, tall, wide, theme.Card);
        foreach (var (index, (picture, text)) in steps.Index())
            AddStep(card, theme, index, FromMiddle(index, steps.Length), picture, text);
        return card;
    }

    /// <summary>The button at the foot of a <see cref="StepsCard"/>.</summary>
    public static PushButton StepsButton(this Node card, Skin skin, string text, Action action) =>
        card.Button(skin, text, Bottom(46), action, 520, 160);

    /// <summary>Frees the pictures of a bundle when the window closes and no other is open.</summary>
    public static void ReleasesPictures(this QVWindow window, string bundle) =>
        window.OnClosed.Add(() =>
        {
            if (!QVModal.ModalOpen && AssetManager.Available)
                AssetManager.Instance.ReleasePictures(bundle);
        });

    static void AddStep(Node card, EventTheme theme, int index, float fromMiddle, Picture? picture, string text)
    {
        const float centre = (ButtonRoom - RibbonRoom) / 2;
        var step = card.Part(StepName, Middle()).Turns(
            Middle(up: centre - fromMiddle * (stepRow.Y + Gap)).Sized(stepRow.X, stepRow.Y),
            Middle(fromMiddle * (stepColumn.X + Gap), centre).Sized(stepColumn.X, stepColumn.Y));
        var panel = step.Framed(theme.DarkPanel, Fill()).Node;
        panel.Icon(picture, Middle(), 0).Node.Turns(Left(24).Sized(340, 256), Top(24).Sized(460, 345));
        var label = panel.Text(text, Middle(), 48, Palette.White, width: 430, lines: 3);
        label.MinSize = 36;
        label.Node.Turns(Right(26).Sized(440, 240), Bottom(33).Sized(480, 172));
        var number = panel.Plate(Plate.Chip(Skin.Gold, rim: 5), TopLeft(-14, -14), (76, 76));
        number.Node.Outlined($"{index + 1}", Fill(), 50, Skin.Gold.Lip);
        panel.PopIn(0.1 + index * 0.1);
    }
}
