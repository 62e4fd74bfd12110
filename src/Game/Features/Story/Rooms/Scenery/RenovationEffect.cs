namespace Kestrane.Game.Features.Story.Rooms.Scenery;

/// <summary>
/// Shows where work is done while the room's picture changes: the stars that pay for it fly there, a hammer knocks in a cloud
/// of plaster, and the new thing lights up.
/// </summary>
static class RenovationEffect
{
    const int MostStars = 6, Strokes = 3;
    const float WideCaptionScale = 1.5f;
    const double FlightSeconds = 0.4, StrokeSeconds = 0.24, SecondsBetweenTasks = 0.1;

    /// <param name="layer">Spans the room's picture.</param>
    /// <param name="tasks">What was paid for.</param>
    /// <param name="paidFrom">The star counter.</param>
    /// <param name="seconds">How long the picture takes to change.</param>
    public static void Play(Node layer, List<TaskData> tasks, Node paidFrom, double seconds)
    {
        var effect = layer.Part("RenovationEffect", Fill());
        Sound.Play("Whoosh");
        foreach (var (turn, task) in tasks.Index())
        {
            var site = effect.Part("Site", task.spot.Place, (520, 520));
            var isLast = turn == tasks.Count - 1;
            FlyStars(effect, paidFrom, site, Math.Min(task.starCost, MostStars));
            site.After(FlightSeconds + turn * SecondsBetweenTasks, () => Knock(site, isHeard: turn == 0));
            site.After(seconds - 0.2, () => LightUp(site, isLast));
        }
        if (tasks is [var only])
            effect.After(seconds - 0.2, () => ShowCaption(effect, only));
        effect.After(seconds + 1, effect.Destroy);
    }

    static void FlyStars(Node effect, Node from, Node site, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var star = effect.Picture("UI/star_icon", Middle(), 120).Node;
            star.Position = effect.FromScreen(from.ToScreen(from.Middle));
            star.FlyTo(site, FlightSeconds, bend: 0.25f - 0.1f * i).Ease(Ease.InQuad).Delay(i * 0.04).Then(star.Destroy);
        }
    }

    static void Knock(Node site, bool isHeard)
    {
        var hammer = site.Sticker("Icons/Hammer", Middle(), 250);
        (hammer.Pivot, hammer.Position) = (new(0.85f, 0.15f), new(190, -20));
        var strokes = hammer.Sequence();
        for (var i = 0; i < Strokes; i++)
        {
            var pitch = Sound.Climb(i);
            strokes.Append(hammer.TurnTo(-35, StrokeSeconds * 0.65).Ease(Ease.OutQuad))
                .Append(hammer.TurnTo(35, StrokeSeconds * 0.35).Ease(Ease.InQuad))
                .Call(() =>
                {
                    site.Emit(RoomParticles.Plaster, area: (90, 90)).SendToBack();
                    if (isHeard)
                        Sound.Play("Knock", pitch: pitch);
                });
        }
        strokes.Append(hammer.ScaleTo(0, 0.15).Ease(Ease.InBack));
    }

    static void LightUp(Node site, bool isHeard)
    {
        var glow = site.Glow(Middle(), 900, 0xE0FFF0B0);
        glow.FadeTo(0, 0.9).Ease(Ease.InQuad);
        site.Emit(RoomParticles.Finish, area: (90, 90));
        site.Glitter();
        if (isHeard)
            Sound.Play("Complete");
    }

    static void ShowCaption(Node effect, TaskData task)
    {
        // In wide windows the next task's name would lie behind a lower one.
        var height = Math.Clamp(task.spot.y + 260, Screen.IsLandscape ? 400 : 240, 560);
        var holder = effect.Part("Caption", Middle(up: height), (760, 130));
        holder.Scale = new(Screen.IsLandscape ? WideCaptionScale : 1);
        var caption = holder.Plate(Plates.Toast, Fill()).Node;
        caption.Tick(Left(18), 96);
        caption.Heading(task.description, at => at.Fill(left: 128, right: 40), 54, Palette.White).MinSize = 36;
        caption.PopIn();
        caption.Add<FadeGroup>().FadeTo(0, 0.25).Delay(0.95);
    }
}
