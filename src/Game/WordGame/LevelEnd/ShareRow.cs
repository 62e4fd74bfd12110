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

    static readonly Plate gain = Plate.Chip(Skin.Green) with { Shadow = 4 };
    readonly List<(WinShare Share, EntryButton Button)> entries = [];
    double nextRefresh;

    float Spacing => Math.Min(MostSpacing, MostWidth / Math.Max(1, shares.Count));

    /// <param name="layer">What the pieces fly in.</param>
    /// <param name="from">Where they come from.</param>
    public IEnumerator Deliver(Node layer, Node from)
    {
        foreach (var (share, button) in entries.Where(entry => entry.Share.Amount > 0 && entry.Button.Node.ActiveSelf))
        {
            var pieces = CoinBurst.Pieces(share.Amount, share.IsCounted);
            yield return CoinBurst.Play(layer, share.Picture, pieces, from, button.Picture, () => ShowGain(share, button));
            button.HoldsBadge = false;
            button.Refresh();
        }
    }

    protected override void OnCreated()
    {
        Node.Size = new(Math.Max(1, shares.Count) * Spacing, EntryButton.Height + 56);
        foreach (var (place, share) in shares.Index())
        {
            var button = EntryButton.Medallion(Node, share.Entry);
            button.Node.At(0.5f, 0, FromMiddle(place, shares.Count) * Spacing);
            button.Look.GrowIn(0.4 + place * 0.08);
            button.HoldsBadge = share.Amount > 0;
            entries.Add((share, button));
        }
    }

    protected override void OnUpdate()
    {
        if (Time.UnscaledNow < nextRefresh)
            return;
        nextRefresh = Time.UnscaledNow + 1;
        entries.ForEach(entry => entry.Button.Refresh());
    }

    static void ShowGain(WinShare share, EntryButton button)
    {
        var pill = button.Look.Plate(gain, Middle(up: 142), (148, 60)).Node;
        pill.Outlined($"+{share.Amount}", Fill(6), 46, Skin.Green.Lip);
        pill.PopIn();
        button.Picture.Glitter();
    }
}
