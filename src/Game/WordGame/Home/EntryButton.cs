/*
 * Builds the button of one home entry and keeps it in step with its feature. Medallion and Banner
 * are the two ways in: both start with Pressable, which makes an outer node with a Look inside,
 * and end with Finish, which puts the component on the outer node. After that the owner calls
 * Refresh, which runs Ask under a guard to update visibility, timer, badge, rocking and picture.
 * Nothing is filled in before the first Refresh, so a new button has an empty timer until then.
 */
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Shows a feature's <see cref="HomeEntry"/>: as a medallion with its name and timer, or as a wide banner.</summary>
sealed class EntryButton : Component
{
    public const float Width = 200;
    public const float Height = 236;

    /// <summary>
    /// Once set it stays set, so a feature that failed is not asked again for as long as this
    /// button lives.
    /// </summary>
    bool hasFailed;
    /// <summary>
    /// The path of the last picture that Ask put in place of Entry.Picture; null while the first
    /// one still stands.
    /// </summary>
    string? shownPicture;
    Tween? wiggle;

    public required HomeEntry Entry { get; init; }

    /// <summary>The picture; what is won flies to it.</summary>
    public required Node Picture { get; init; }

    /// <summary>Keeps the badge back until what raised it is seen to arrive.</summary>
    public bool HoldsBadge { get; set; }

    public required Node Look { get; init; }

    public required Node TimerPill { get; init; }

    public required Label Timer { get; init; }

    public required EntryMark Mark { get; init; }

    public static EntryButton Medallion(Node parent, HomeEntry entry)
    {
        var look = Pressable(parent, entry, (Width, Height));
        look.Part("Medallion", Top(4), (172, 172)).Add(new Image { Painting = new Medallion(entry.Skin) });
        // A subtitle needs a taller ribbon, so the picture becomes smaller and moves up to make
        // room.
        var (up, size) = entry.Subtitle.Length > 0 ? (62, 104) : (46, 124);
        var picture = look.Sticker(entry.Picture, Middle(up: up), size);
        var pill = look.Plate(Plate.Flat(Palette.Night) with { Corner = 22 }, Top(168), (184, 64)).Node;
        var timer = pill.Text("", at => at.Fill(6, 20, 6, 0), 36, Palette.White);
        var ribbon = Plate.Round(entry.Skin) with { Corner = 18, Rim = entry.Skin.Lip, RimWidth = 4, Shadow = 4 };
        var height = entry.Subtitle.Length > 0 ? 82 : 54;
        // The ribbon grows upward and its foot stays at 186: it starts at 104 with a subtitle and
        // at 132 without. The pill starts at 168, so the ribbon covers its top 18, which is why
        // the timer's text is inset by 20 there.
        var sign = look.Plate(ribbon, Top(186 - height), (196, height)).Node;
        var name = sign.Heading(entry.Title, at => at.Fill(10, 0, 10, 2), 36, Palette.White);
        (name.Outline, name.Wrap, name.MinSize) = (new(entry.Skin.Lip, 0.12f), false, 18);
        if (entry.Subtitle.Length > 0)
            name.Explain(entry.Subtitle, share: 0.48f);
        return Finish(look, entry, picture, pill, timer, TopRight(-4, -4));
    }

    public static EntryButton Banner(Node parent, HomeEntry entry)
    {
        var look = Pressable(parent, entry, (760, 130));
        look.Plate(Plates.GoldTile with { Corner = 46, Shadow = 10 }, Fill());
        look.Plate(Plate.Face(entry.Skin) with { Corner = 38, Lip = default }, at => at.Fill(9, 9, 9, 17));
        var picture = look.Sticker(entry.Picture, Middle(right: -322, up: 18), 156);
        var name = look.Heading(entry.Title, at => at.Fill(156, 8, 272, 18), 56, Palette.White);
        (name.Outline, name.Wrap, name.MinSize) = (new(entry.Skin.Lip, 0.12f), false, 28);
        if (entry.Subtitle.Length > 0)
            name.Explain(entry.Subtitle, share: 0.4f);
        var pill = look.Plate(Plate.Flat(Palette.DeepNight.Fade(0.6f)), Right(26, up: 4), (226, 62)).Node;
        pill.Picture("Icons/Stopwatch", Left(-12, up: 3), 74);
        var timer = pill.Text("", at => at.Fill(left: 62, right: 10), 38, Palette.White);
        return Finish(look, entry, picture, pill, timer, TopRight(-14, -20));
    }

    /// <summary>Asks the feature again. One that fails loses its button, and the screen goes on.</summary>
    public void Refresh()
    {
        // The order matters: with hasFailed already true, Ask is skipped. Otherwise a false from
        // the guard marks the entry as failed.
        hasFailed = hasFailed || !Log.Guard($"[{Entry.Title} entry]", Ask);
        if (hasFailed)
            Node.Hide();
    }

    static Node Pressable(Node parent, HomeEntry entry, (float, float) size)
    {
        // Two nodes, so that the outer one can be placed, scaled and hidden by a layout while Look
        // is animated by itself.
        var node = parent.Part(entry.Title, Middle(), size);
        var look = node.Part("Look", Fill());
        Buttons.Pressable(node, look, entry.Open);
        return look;
    }

    static EntryButton Finish(Node look, HomeEntry entry, Node picture, Node pill, Label timer, Place corner)
    {
        (timer.Wrap, timer.EvenDigits, timer.MinSize) = (false, true, 22);
        var mark = look.Part("Mark", corner).Add<EntryMark>();
        var button =
            new EntryButton { Entry = entry, Look = look, Picture = picture, TimerPill = pill, Timer = timer, Mark = mark };
        // The parent of Look is the node from Pressable, so hiding this component's Node hides the
        // whole button.
        return look.Parent!.Add(button);
    }

    void Ask()
    {
        // A hidden entry is asked for nothing more; its timer, badge and picture keep their old
        // values until it is shown again.
        Node.ActiveSelf = Entry.IsShown();
        if (!Node.ActiveSelf)
            return;
        Timer.Text = Entry.Timer();
        TimerPill.ActiveSelf = Timer.Text.Length > 0;
        // While the badge is held, the tick and the rocking are held with it. All three appear at
        // the first Refresh after HoldsBadge is cleared.
        var badge = HoldsBadge ? "" : Entry.Badge();
        Mark.Show(badge, !HoldsBadge && Entry.IsDone());
        Beckon(badge.Length > 0 && !EntryMark.IsRank(badge));
        // The painting is replaced only when the path differs from the one on show. A null path
        // leaves the present picture.
        if (Entry.CurrentPicture?.Invoke() is { } path && path != (shownPicture ?? Entry.Picture))
            Picture.Get<Image>()?.Painting = new Sticker(Resources.Picture(shownPicture = path)!);
    }

    // Entries that have something for the player rock now and then, each at a moment of its own.
    void Beckon(bool hasNews)
    {
        // Does nothing when the state already fits: news with a running wiggle, or no news and
        // none running. A wiggle that is over counts as not running, so lasting news starts a new
        // one.
        if (hasNews == wiggle is { IsOver: false })
            return;
        wiggle?.Stop();
        // A wiggle stopped halfway would leave the picture tilted.
        Picture.Rotation = 0;
        wiggle = hasNews ? Picture.Wiggle(delay: Rng.Effects.Range(0.5f, 3)) : null;
    }
}
