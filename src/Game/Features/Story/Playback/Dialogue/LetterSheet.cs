/*
 * Pops a written note up over the scene and fades it away. OnCreated builds the sheet once and
 * leaves it hidden; Show fills in the text, then grows and fades it in, while Hide fades it out
 * before switching it off.
 */
namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>A written note that a scene holds up while it is talked about.</summary>
sealed class LetterSheet : Component
{
    static readonly Plate wax = new(0xFFE0564A, 0xFFA82B30) { Corner = 0.5f, Rim = 0xFF8E2028, RimWidth = 10, Shadow = 8 };

    Node paper = null!;
    FadeGroup fade = null!;
    Label writing = null!;

    public void Show(string text)
    {
        writing.Text = text;
        paper.Show();
        (paper.Scale, fade.Alpha) = (new(0.8f), 0);
        paper.ScaleTo(1, 0.3).Ease(Ease.OutBack);
        // Runs under the same name as the fade in Hide, so that a note shown again during its
        // fade-out takes over from it.
        fade.FadeTo(1, 0.3).Named("letter");
        Sound.Play("Flip");
    }

    /// <summary>
    /// DialogUI passes zero when it opens, so that a note of the last episode does not linger.
    /// </summary>
    public void Hide(double seconds = 0.2) => fade.FadeTo(0, seconds).Named("letter").Then(paper.Hide);

    protected override void OnCreated()
    {
        paper = Node.Part("Letter", Top(), (900, 560));
        paper.Decorate(new Notepaper());
        fade = paper.Add(new FadeGroup { Alpha = 0 });
        writing = paper.Text("", at => at.Fill(left: 76, top: 50, right: 76, bottom: 50), 48, 0xFF5A3418);
        (writing.IsVerbatim, writing.Face, writing.Align, writing.LineHeight) = (true, Texts.Plain, Align.Left, 1.1f);
        writing.MinSize = 36;
        paper.Picture("Icons/Feather", TopRight(-20, -34), 170);
        paper.Plate(wax, BottomRight(44, -26), (130, 130)).Node.Picture("UI/star_icon", Middle(), 70);
        paper.Hide();
    }

    protected override void OnResized() => paper.Position = new(0, Screen.IsLandscape ? -190 : -200);
}
