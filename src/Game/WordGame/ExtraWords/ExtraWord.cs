using Kestrane.Game.Dialogs;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.ExtraWords;

/// <summary>The gift beside the wheel. Extra words fly into it, each once, and fill the ring around it.</summary>
sealed class ExtraWord(FlyLayer layer) : Component
{
    static readonly Plate ring = Plate.Flat(Palette.White.Fade(0)) with { RimWidth = 11 };

    Image filled = null!;
    Node gift = null!;
    Node glow = null!;
    Label count = null!;
    FadeGroup repeat = null!;

    protected override void OnCreated()
    {
        glow = Node.Part("Glow", Middle(), (340, 340));
        glow.Add(new Image { Painting = new Halo(0xC0FFD78A), CatchesTouches = false });
        gift = Node.RoundButton("Icons/Gift", Middle(), Open, 120).Node;
        gift.Plate(ring with { Rim = Palette.DeepNight.Fade(0.6f) }, Fill(-6)).CatchesTouches = false;
        filled = gift.Plate(ring with { Rim = Skin.Gold.Top }, Fill(-6));
        (filled.Fill, filled.CatchesTouches) = (FillKind.Radial, false);
        var tag = gift.Plate(Plate.Flat(Palette.DeepNight), Bottom(-34), (110, 48));
        tag.CatchesTouches = false;
        count = tag.Node.Text("", Fill(), 36, Palette.White);
        var message = Node.Plate(Plates.Toast, TopRight(0, -110), (320, 80));
        message.Node.Text("Already found", Fill(), 38, Palette.White);
        repeat = message.Node.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        WordRegion.OnExtraWord.Add(Take, this);
        ExtraWordGift.OnClaimed.Add(Show, this);
        Show();
    }

    static void Open() => DialogController.Instance.ShowDialog(DialogType.ExtraWord);

    void Take(string word)
    {
        var level = MainController.Instance.StoredLevel;
        var words = Prefs.GetExtraWords(0, 0, level);
        if (words.Contains(word))
        {
            TellRepeat();
            return;
        }
        Prefs.SetExtraWords(0, 0, level, [.. words, word]);
        ExtraWordGift.Add();
        layer.Send(word, gift, () =>
        {
            Show();
            gift.PunchScale(0.25f, 0.3, vibrato: 1, elasticity: 0.5f);
            gift.Glitter();
        });
    }

    void TellRepeat()
    {
        if (repeat.Alpha == 0)
            repeat.FadeTo(1, 0.3).Then(() => repeat.FadeTo(0, 0.3).Delay(0.5));
    }

    void Show()
    {
        count.Text = $"{ExtraWordGift.Words}/{ExtraWordGift.Target}";
        filled.FillTo((float)ExtraWordGift.Words / ExtraWordGift.Target, 0.4).Named("fill");
        glow.StopTweens();
        glow.ActiveSelf = ExtraWordGift.IsFull;
        if (ExtraWordGift.IsFull)
            glow.Pulse(1.15f);
    }
}
