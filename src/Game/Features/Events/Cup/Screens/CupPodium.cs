/*
 * Builds three steps with portraits once, then each Show fills them from the ranking's first
 * entries. The arrays faces and names share the step's index, 0 being the winner. OnCreated must
 * have run before Show, which reaches each ring through its face's parent node.
 */
using Kestrane.Game.Core.Player.Profile.Screens;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>The first three of the cup on their steps. Whoever is new on a step jumps up onto it.</summary>
sealed class CupPodium : Component
{
    static readonly (float Right, float Height, float Face)[] steps = [(0, 200, 160), (-200, 160, 134), (200, 136, 134)];

    readonly Image[] faces = new Image[steps.Length];
    readonly string?[] names = new string?[steps.Length];

    public void Show(CupRanking ranking)
    {
        foreach (var (index, face) in faces.Index())
        {
            var (user, ring) = (ranking.Entries.ElementAtOrDefault(index), face.Node.Parent!);
            ring.ActiveSelf = user is not null;
            // An empty step keeps its old name, so the same player returning to it shows again
            // without a jump.
            if (user is null || user.nickname == names[index])
                continue;
            names[index] = user.nickname;
            face.SetPicture(CupParts.AvatarOf(user, index == ranking.PlayerIndex));
            ring.PopIn(index * 0.06);
        }
    }

    protected override void OnCreated()
    {
        // Runs from the third step to the first, so the winner's step is added last.
        foreach (var (index, (right, height, face)) in steps.Index().Reverse())
        {
            var step = Node.Framed(CupModeRankItem.LookOf(index + 1) with { Corner = 22 }, Bottom(0, right), (204, height)).Node;
            step.Heading($"{index + 1}", Top(2), 64, CupParts.Theme.Ink);
            faces[index] = step.Portrait(null, Top(4 - face), face);
        }

        var crown = faces[0].Node.Picture("UI/crown_icon", Top(-88, right: -14), 116).Node;
        crown.Rotation = 4;
        crown.TurnTo(14, 1.4).Ease(Ease.InOutSine).Yoyo();
    }
}
