/*
 * Lists the sounds of the resource bundle as buttons, gold for looping tunes and violet for
 * effects that play once.
 */
using System.Text.RegularExpressions;

namespace Kestrane.Game.App.Gallery;

/// <summary>Everything that can be heard.</summary>
static class SoundPages
{
    [GalleryPage("Sounds")]
    static void Sounds(Node page)
    {
        var effects = page.Add<SoundSource>();
        // Music has a source of its own, so stopping or changing a tune does not touch the
        // effects.
        var music = page.Add(new SoundSource { IsMusic = true, Loop = true });
        var list = page.Part("List", Fill()).Add<ScrollView>().Content;
        list.Add(new GridLayout { CellSize = new(320, 110), Spacing = new(16), Columns = 3, Align = Align.Upper });
        list.Add(new FitContent { Height = true });
        foreach (var path in Resources.Bundle.Paths(AssetKind.Sound))
        {
            // Words are split at capitals, so "BigTune" becomes "Big Tune" and still ends with
            // "Tune".
            var name = InWords(Path.GetFileNameWithoutExtension(path));
            if (name.EndsWith("Tune"))
                list.Button(Skin.Gold, name, Middle(), () => Switch(path), 320, 110);
            else
                list.Button(Skin.Violet, name, Middle(), () => effects.PlayOnce(Resources.Sound(path)), 320, 110);
        }

        void Switch(string tune)
        {
            var clip = Resources.Sound(tune);
            // Must be read before Stop and the new clip change the answer. It makes a second press
            // on the same tune turn it off.
            var wasOn = music.IsPlaying && music.Clip == clip;
            music.Stop();
            music.Clip = clip;
            if (!wasOn)
                music.Play();
        }
    }

    /// <summary>Lets a long name break into lines.</summary>
    public static string InWords(string name) =>
        Regex.Replace(name.Replace("_", ""), "(?<=[^A-Z])(?=[A-Z])|(?=[A-Z][a-z])", " ").Trim();
}
