/*
 * Shows five star buttons and passes the number of the tapped one to the owner's callback. A tap
 * changes nothing here by itself: the owner answers with Show, which fills the stars, sets the
 * caption and plays the sound. The row stores no number; the active stars stand for it.
 */
namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>Five stars to choose from, with the meaning of the choice below them.</summary>
sealed class StarRow : Component
{
    const float StarSize = 164;
    const double SecondsBetweenStars = 0.05;

    /// <summary>
    /// Indexed by the number of stars, so entry 0 means no choice yet, and Build makes one star for
    /// each later entry.
    /// </summary>
    static readonly string[] captions = ["Tap a star", "Not for me", "Could be better", "Quite nice", "I like it!", "I love it!"];

    readonly List<Node> filled = [];
    Label caption = null!;
    Action<int> onChosen = null!;

    public static StarRow Build(Node parent, Place place, Action<int> onChosen)
    {
        var node = parent.Part("Stars", place, (860, 260));
        var row = node.Add(new StarRow { onChosen = onChosen, caption = node.Heading(captions[0], Bottom(), 56) });
        for (var count = 1; count < captions.Length; count++)
            row.AddStar(count);
        return row;
    }

    /// <summary>Fills this many stars, those that were empty one after the other.</summary>
    public void Show(int count)
    {
        // Counted before the loop changes ActiveSelf. Going from 2 to 4 stars, index 2 fills at
        // once and index 3 after 0.05 seconds.
        var before = filled.Count(star => star.ActiveSelf);
        foreach (var (index, star) in filled.Index())
        {
            star.ActiveSelf = index < count;
            if (index >= before && index < count)
                Fill(star, index, (index - before) * SecondsBetweenStars);
        }

        caption.Text = captions[count];
        // Nothing is filled when the number falls or stays, so Fill plays no sound then.
        if (count > 0 && count <= before)
            Sound.Play(Sound.Others.LetterSelectA + (count - 1));
    }

    public void Thank() => caption.Text = "Thank you for your stars!";

    static void Fill(Node star, int index, double delay)
    {
        star.Scale = default;
        star.ScaleTo(1, 0.3).Ease(Ease.Back(3).Out()).Delay(delay).Named("fill");
        star.After(delay, () =>
        {
            Sound.Play(Sound.Others.LetterSelectA + index, volume: 0.8f);
            star.Glitter();
        });
    }

    void AddStar(int count)
    {
        // Star 3 is the centre; steps of 170 put star 1 at -340 and star 5 at 340.
        var button = Node.Part($"{count} stars", Top(right: (StarSize + 6) * (count - 3)), (StarSize, StarSize + 10));
        var socket = button.Picture("RatingStars/Empty", Middle(), StarSize).Node;
        filled.Add(socket.Picture("RatingStars/Full", Middle(), StarSize * 1.06f).Node);
        filled[^1].Hide();
        Buttons.Pressable(button, socket, () => onChosen(count)).PlayAudioOnClick = false;
    }
}
