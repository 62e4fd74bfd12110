using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.Ui.Windows;

/// <summary>The content of a <see cref="SystemDialog"/>: title, mascot, message and up to three buttons.</summary>
public sealed class SystemCard : Component
{
    const float Width = 960;
    const float InnerWidth = 860;
    const float PanelTop = 124;
    const float PanelHeight = 320;
    const float ButtonHeight = 150;
    const float Gap = 30;
    const float FootMargin = 50;

    Mascot mascot = null!;

    /// <param name="title">Stands on the ribbon.</param>
    /// <param name="text">The message.</param>
    /// <param name="yes">The main button.</param>
    /// <param name="no">The other button, if there is one.</param>
    /// <param name="neutral">A third button between the two.</param>
    /// <param name="canCancel">Whether the back key and a click beside the card close it.</param>
    /// <param name="isVerbatim">Whether the texts stay untranslated.</param>
    public static SystemDialog Show(
        string title, string text, string yes = "OK", string? no = null, string? neutral = null, bool canCancel = false,
        bool isVerbatim = false)
    {
        var dialog = SystemDialog.Show(canCancel);
        var holder = dialog.Node.Part("Holder", Fill());
        var card = holder.Part("Card", Middle());
        card.Add(new Image { Painting = CardLook.Paper.Panel });
        card.Ribbon(CardLook.Paper.Ribbon, title, Top(-Parts.RibbonRise), 780, 130);
        var mascot = Mascot.OnPanel(card, Mood.Curious, Top(PanelTop), (InnerWidth, PanelHeight));
        var message = card.Text(text, Top(PanelTop + PanelHeight + Gap), 44, width: InnerWidth, lines: 2);
        var buttonsHeight = AddButtons(card, dialog, yes, no, neutral);
        foreach (var label in Find.Below<Label>(card, inactiveToo: true))
            label.IsVerbatim = isVerbatim;
        message.Node.Size = new(InnerWidth, Math.Max(message.Node.Height, message.PreferredHeight + 8));
        card.Size = new(Width, PanelTop + PanelHeight + message.Node.Height + buttonsHeight + 2 * Gap + FootMargin);
        holder.Add(new CardFit(card, card.Size, Parts.RibbonRise));
        holder.Add(new SystemCard { mascot = mascot });
        return dialog;
    }

    /// <summary>Puts a picture of the subject beside the mascot, who takes a pose to match.</summary>
    public void Illustrate(Mood mood, string picture)
    {
        mascot.React(mood);
        mascot.Present(Resources.Bundle.Picture(picture));
    }

    protected override void OnEnabled()
    {
        Sound.Play(Sound.Others.MenuOpen);
        Node.Scale = new(0.85f);
        Node.ScaleTo(1, 0.2).Ease(Ease.OutBack).Unscaled();
    }

    /// <returns>The height that they take.</returns>
    static float AddButtons(Node card, SystemDialog dialog, string yes, string? no, string? neutral)
    {
        const float half = (InnerWidth - Gap) / 2, aside = (half + Gap) / 2;
        if (no is null)
        {
            Add(yes, DialogAnswer.Yes, Bottom(FootMargin), 560);
            return ButtonHeight;
        }

        Add(no, DialogAnswer.No, Bottom(FootMargin, right: -aside), half);
        if (neutral is null)
        {
            Add(yes, DialogAnswer.Yes, Bottom(FootMargin, right: aside), half);
            return ButtonHeight;
        }

        Add(neutral, DialogAnswer.Neutral, Bottom(FootMargin, right: aside), half);
        Add(yes, DialogAnswer.Yes, Bottom(FootMargin + ButtonHeight + Gap), InnerWidth);
        return 2 * ButtonHeight + Gap;

        void Add(string text, DialogAnswer answer, Place place, float width) =>
            card.Button(answer == DialogAnswer.Yes ? Skin.Gold : Skin.Violet, text, place, () => dialog.Close(answer), width,
                ButtonHeight).Label.FontSize = 62;
    }
}
