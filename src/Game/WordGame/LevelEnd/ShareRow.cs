/*
 * Shows what a won level brought to other features, as a wide line for a share with news and as a
 * medallion for the rest. OnCreated builds both and keeps the medallions in entries. Deliver then
 * flies pieces to each medallion that gained something, labels it when the first piece lands and
 * releases its badge when the flight is over. Complete does the same at once for those whose badge
 * is still held.
 */
using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>
/// The entries of the features that grow with a won level. What each has gained drops into it, one after the other.
/// </summary>
sealed class ShareRow(IReadOnlyList<WinShare> shares) : Component
{
    const float MostSpacing = 240;
    const float MostWidth = 1050;
    const float Gap = 10;
    const float MedallionHeight = EntryButton.Height + 56;
    const float NewsHeight = 136;

    readonly List<(WinShare Share, EntryButton Button)> entries = [];
    /// <summary>
    /// Buttons that already carry a pill, whether for being new or for a gain; ShowGain adds no
    /// second one.
    /// </summary>
    readonly HashSet<EntryButton> labelled = [];
    double nextRefresh;

    /// <summary>
    /// Counts news lines as well as medallions: four shares get the full 240 each, five get 1050 /
    /// 5 = 210. The inner Max keeps an empty list from dividing by zero.
    /// </summary>
    float Spacing => Math.Min(MostSpacing, MostWidth / Math.Max(1, shares.Count));

    IEnumerable<(WinShare Share, EntryButton Button)> Gains =>
        entries.Where(entry => entry.Share.Amount > 0 && entry.Button.Node.ActiveSelf);

    /// <param name="layer">What the pieces fly in.</param>
    /// <param name="from">Where they come from.</param>
    public IEnumerator Deliver(Node layer, Node from)
    {
        foreach (var (share, button) in Gains)
        {
            var pieces = CoinBurst.Pieces(share.Amount, share.IsCounted);
            yield return CoinBurst.Play(layer, share.Picture, pieces, from, button.Picture, () => ShowGain(share, button));
            Release(button);
        }
    }

    /// <summary>For a player who goes on before everything has dropped in.</summary>
    /// <returns>Whether anything was still to come.</returns>
    public bool Complete()
    {
        // Listed before the loop because Release clears HoldsBadge; a query run again afterwards
        // would find nothing and the result would be false.
        var late = Gains.Where(entry => entry.Button.HoldsBadge).ToList();
        foreach (var (share, button) in late)
        {
            ShowGain(share, button);
            Release(button);
        }
        return late.Count > 0;
    }

    protected override void OnCreated()
    {
        var news = shares.Where(share => share.News.Length > 0).ToList();
        // A share with news gets no medallion, so Deliver passes over it even if it has an amount.
        var gains = shares.Except(news).ToList();
        var height = gains.Count > 0 ? MedallionHeight : 0;
        Node.Size = new(Math.Max(news.Count > 0 ? 920 : 1, gains.Count * Spacing), height + news.Count * NewsHeight);
        foreach (var (place, share) in news.Index())
            Tell(share, Top(place * NewsHeight));
        foreach (var (place, share) in gains.Index())
        {
            var button = EntryButton.Medallion(Node, share.Entry);
            button.Node.At(0.5f, 0, FromMiddle(place, gains.Count) * Spacing);
            // Shrinks a medallion that would not fit its spacing with the gap included, but never
            // enlarges one.
            button.Node.Scale = new(Math.Min(1, Spacing / (EntryButton.Width + Gap)));
            button.Look.GrowIn(0.4 + place * 0.08);
            // Held until Release, and so also the mark by which Complete knows a gain that has not
            // been delivered. A share without a gain is not held.
            button.HoldsBadge = share.Amount > 0;
            entries.Add((share, button));
            if (share.IsNew)
                PointOut(button);
        }
    }

    protected override void OnUpdate()
    {
        // Starts at 0, so the first update refreshes the buttons; after that they wait at least a
        // second each time.
        if (Time.UnscaledNow < nextRefresh)
            return;
        nextRefresh = Time.UnscaledNow + 1;
        entries.ForEach(entry => entry.Button.Refresh());
    }

    void Tell(WinShare share, Place place)
    {
        var line = Node.Part(share.Entry.Title, place, (920, NewsHeight - 16));
        var look = line.Plate(Plate.Raised(Skin.Gold), Fill()).Node;
        look.Sunburst(Left(-30), 240, Palette.Sunlight);
        look.Sticker(share.Picture, Left(14, up: 8), 132);
        look.Outlined(share.News, at => at.Fill(160, 4, 84, 14), 52, Skin.Gold.Lip).MinSize = 36;
        look.Sign(Sign.Next, Right(16, up: 4), 72);
        Buttons.Pressable(line, look, Follow);
        look.GrowIn(0.4).Then(() => look.Pulse(1.03f));

        // Where it leads, it is news no longer.
        void Follow()
        {
            line.Hide();
            share.Entry.Open();
        }
    }

    static void Release(EntryButton button)
    {
        button.HoldsBadge = false;
        button.Refresh();
    }

    void PointOut(EntryButton button)
    {
        button.Look.Sunburst(Middle(up: 30), 380, Palette.Sunlight).Node.SendToBack();
        AddLabel(button, "New!", Skin.Gold).Hover();
    }

    void ShowGain(WinShare share, EntryButton button)
    {
        // An entry marked as new keeps that label and only glitters when its gain lands.
        if (!labelled.Contains(button))
            AddLabel(button, $"+{share.Amount:N0}", Skin.Green).PopIn();
        button.Picture.Glitter();
    }

    Node AddLabel(EntryButton button, string text, Skin skin)
    {
        labelled.Add(button);
        var pill = button.Look.Plate(Plate.Chip(skin) with { Shadow = 4 }, Middle(up: 142), (164, 60)).Node;
        var label = pill.Outlined(text, Fill(6), 46, skin.Lip);
        (label.Wrap, label.MinSize) = (false, 26);
        return pill;
    }
}
