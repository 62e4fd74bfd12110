/*
 * Works the debug console in a staged game, either by keys and taps as a tester would or by
 * running entries of DebugOptions.Current directly. Most tests check a single option or the
 * console itself, while the table test changes each value, restarts the game to see what was
 * stored, and then runs the actions. For an action, OutcomeOf compares the front and the result of
 * Stored before and after, and falls back on the log. Tests that need the console begin with Open,
 * and Set finds options by name without it.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Kestrane.Engine.Platform;
using Kestrane.Game.App.DevTools;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.WordGame;
using Kestrane.Services;
using SkiaSharp;

namespace Kestrane.Game.Tests.App;

public class DebugConsoleTests
{
    /// <summary>
    /// Category and name of the options declared in a namespace that begins with the given text,
    /// found by reflection among static members, private ones included. An attribute without a name
    /// goes by the member's name, as the options' own names must do for the lookup to match.
    /// </summary>
    static readonly HashSet<(string Category, string Name)> asleep =
        [.. from type in typeof(DebugOption).Assembly.GetTypes()
            where type.Namespace?.StartsWith("Kestrane.Game.Dormant") == true
            from member in type.GetMembers(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            let info = member.GetCustomAttribute<DebugOptionAttribute>()
            where info is not null
            select (info.Category, info.Name ?? member.Name)];

    /// <summary>
    /// Numbers beyond a bound end on it: -5 becomes 0 and 9999 becomes 2499. A word where a number
    /// is wanted leaves 0, and a choice is found whatever its case, as "friday" shows.
    /// </summary>
    [Theory]
    [InlineData("target level", "-5", "0")]
    [InlineData("target level", "12", "12")]
    [InlineData("target level", "9999", "2499")]
    [InlineData("target level", "twelve", "0")]
    [InlineData("weekday", "friday", "Friday")]
    [InlineData("geography", "4", "1")]
    [InlineData("advance", "99999999", "36500")]
    public void A_value_is_found_by_its_name_and_set_within_its_bounds(string name, string written, string read)
    {
        using var stage = Open();
        // The first Enter takes the option that was searched for, the second applies what was
        // typed, and two frames let the list show it.
        stage.Type(name).Press(Key.Enter).Type(written).Press(Key.Enter).Frames(2);
        // Looks for a text that equals the expected one, not for one that merely contains it.
        Assert.Contains(read, stage.Texts);
    }

    [Fact]
    public void The_interface_changes_when_its_variant_is_applied()
    {
        using var stage = Open();
        Set(("OverrideUIVariant", true), ("UIVariant", 0));
        // Still true although the variant is set already: the new choice must not take effect
        // before the reload below.
        Assert.True(ExperimentHelper.IsUpdate2026Enabled());

        stage.Type("apply and reload").Press(Key.Enter).Seconds(2);
        Assert.False(ExperimentHelper.IsUpdate2026Enabled());
        Assert.True(MainController.Available);
    }

    [Fact]
    public void Every_value_takes_what_it_shows_and_choices_go_round()
    {
        using var stage = WordStage.Start(level: 30, atHome: true);
        List<string> changed = [];
        DebugOptions.PropertyChanged.Add(changed.Add);
        var values = DebugOptions.Current.Where(option => option is { IsAction: false, IsReadOnly: false }).ToList();
        // Sets each value to the text it shows, so an option that cannot read its own output fails
        // here. The count below expects one notice for each value, even though nothing differs.
        values.ForEach(option => option.Set(option.Text));
        Assert.Equal(values.Count, changed.Count);

        var weekday = values.Single(option => option.Name == "Weekday");
        // Saturday is the last value of DayOfWeek and Sunday the first, so one step on has to wrap
        // round. The game's clock is asked, not the option, to show that the choice reaches it.
        weekday.Set("Saturday");
        weekday.Move(1);
        Assert.Equal(DayOfWeek.Sunday, GameTime.UtcNow.DayOfWeek);
    }

    /// <summary>
    /// The table Options.txt tells of each value what comes after it and whether that outlasts a restart, and of each action what it
    /// opens and stores, or else logs. <see cref="WrittenTable"/> tells how to write it anew.
    /// </summary>
    [Fact]
    public void Every_option_does_what_the_table_says()
    {
        var sections = new ConcurrentBag<(string, bool)>();
        List<IGrouping<(string Name, bool IsAsleep), DebugOption>> categories;
        // This stage only serves to list the options and is gone before the others start. The same
        // option objects are then used in other stages, so they must read and write the game that
        // runs at the time.
        using (Stage.Start())
            categories = [.. DebugOptions.Current.GroupBy(option =>
                (option.Category, asleep.Contains((option.Category, option.Name))))];
        // The key holds both category and sleep, so a category with options of both sorts gives
        // two sections.
        Parallel.ForEach(categories, category =>
        {
            // Eleven weeks on, all seasons are under way.
            using var stage = WordStage.Start(level: 42).ShiftDays(77).Restart().Seconds(4);
            stage.Expect("Nobody is signed in", "import.", "No experimentKey", "Connection refused");
            var values = category.Where(option => option is { IsAction: false, IsReadOnly: false }).ToList();
            // Three readings are taken: before the change, after it and after a restart. They
            // share the order of the values and are matched by place below.
            var before = values.ConvertAll(option => option.Text);
            values.ForEach(Change);
            // Read only when all values have been changed, so the effect of one value on another
            // shows in the table too.
            var after = values.ConvertAll(option => option.Text);
            stage.Restart().Seconds(4);
            var kept = values.ConvertAll(option => option.Text);
            // Puts the first values back, so that the actions do not run under the trial settings.
            foreach (var (option, text) in values.Zip(before))
                option.Set(text);

            // The other way round, so that what is reset was there before.
            var actions = category
                .Where(option => option is { IsAction: true, Category: not "Crash Testing", Name: not "Freeze for a test" })
                .Reverse();
            // A line reads "Name: False > True, kept" if the restart left the new value in place.
            // The query is lazy: the actions run only when the lines are joined below, while the
            // stage is still open.
            var lines = values.Select((option, place) =>
                    $"{option.Name}: {before[place]} > {after[place]}{(kept[place] == after[place] ? ", kept" : "")}")
                .Concat(actions.Select(action => $"{action.Name}: {OutcomeOf(stage, action)}"));
            sections.Add(($"{category.Key.Name}\n{string.Concat(lines.Select(line => $"  {line}\n"))}", category.Key.IsAsleep));
        });
        WrittenTable.Check("Options.txt", sections);

        // Gives a value other than the one it has: a switch is flipped, a number goes one step up,
        // and anything else is given a word.
        static void Change(DebugOption option)
        {
            if (option.IsSwitch)
                option.Set(option.Text == "False");
            else if (option.IsNumber)
                option.Move(1);
            else
                option.Set("trial");
        }
    }

    [Fact]
    public void Steps_of_a_fraction_add_up()
    {
        using var stage = Open();
        stage.Type("warning").Tap("More").Tap("More").Tap("More").Frames(10);
        // The whole text must be "1.6", so a rounding tail from adding fractions, as in 1.6000001,
        // would fail.
        Assert.Contains("1.6", stage.Texts);
    }

    /// <summary>
    /// Levels count from 0, so number 3 is shown as "Level 4". Going there lifts a player who had
    /// reached 2 up to 3, but one who had reached 9 stays at 9.
    /// </summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(9, 9)]
    public void Going_to_a_level_sets_nobody_back(int reached, int reachedThen)
    {
        using var stage = Open(reached);
        stage.Type("navigation").Tap("More").Tap("More").Tap("More").Tap("GoToLevel").UntilSeen("Level 4");
        Assert.Equal(
            (Utils.Load(3).answers, reachedThen), (MainController.Instance.GameLevel.answers, Prefs.UnlockedLevel));
    }

    [Fact]
    public void A_level_can_be_completed_at_once()
    {
        using var stage = Open();
        stage.Type("complete").Tap("CompleteLevel").UntilSeen("Next");
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_day_ahead_is_a_day_ahead_after_a_restart_too()
    {
        using var stage = Open();
        // The restart leaves the console closed, so it is opened again to search for the date.
        stage.Type("advance").Tap("More").Tap("More").Restart().UntilSeen("Level 10").Press(Key.F12).Type("date").Seconds(0.5);
        Assert.Contains(stage.Texts, text => text.StartsWith("03/04/2026"));
    }

    [Fact]
    public void Who_wipes_the_saves_keeps_the_preferences()
    {
        using var stage = Open();
        // One entry goes into each of the two stores, so that the test can tell which of them was
        // wiped.
        SaveFileManager.Set("level", 7, "Trial");
        Preferences.SetInt("trial", 7);
        stage.Type("wipe").Press(Key.Enter);
        // Checked before the restart, which begins a new game that has not quit.
        Assert.True(stage.Game.HasQuit);

        stage.Restart().UntilSeen("Level 10");
        // The 0 is the default handed to Get, which shows that the entry is gone, while the
        // preference still holds its 7.
        Assert.Equal((0, 7), (SaveFileManager.Get("level", 0, "Trial"), Preferences.GetInt("trial")));
    }

    [Fact]
    public void What_was_reported_behind_the_closed_sheet_is_there_when_it_opens()
    {
        using var stage = Open();
        // Picks the records and closes the sheet, so that the event is sent while nothing is there
        // to draw it.
        stage.Tap("Records").Press(Key.F12);
        AnalyticsService.Send("Trial", ("counter", "seven"));
        stage.Press(Key.F12).Frames(2);
        Assert.Contains("counter: seven", stage.Texts);
    }

    [Fact]
    public void The_tab_goes_round_all_corners()
    {
        using var stage = Open();
        stage.Type("move");
        var corners = new List<Vector2>();
        // Dividing by the screen's size and rounding turns a point near a corner into 0 or 1 on
        // each axis: a tab at 0.05 and 0.95 of the screen gives <0, 1>.
        for (var i = 0; i < 4; i++)
            corners.Add(stage.Press(Key.Enter).PointOf("Open console") / new Vector2(Screen.Width, Screen.Height));
        Assert.Equal("<0, 1> <1, 1> <1, 0> <0, 0>", string.Join(' ', corners.Select(corner => $"{Vector2.Round(corner)}")));

        stage.Tap("Open console").Frames();
        Assert.False(stage.Sees("MoveDebugConsole"));
    }

    /// <summary>
    /// The use counts from 0.75 and not from the 0.9 at the start: down to 0.5 is 25, down to 0.725
    /// is 2.5 and shown as 3, and a rise to 0.8 is -5.
    /// </summary>
    [Theory]
    [InlineData(0.5, 25)]
    [InlineData(0.725, 3)]
    [InlineData(0.8, -5)]
    public void The_overlay_tells_how_much_of_the_battery_was_used(double end, int percent)
    {
        using var stage = Stage.Start(DebugConsole.Start).Expect("[DebugConsole]");
        (stage.FrameSeconds, stage.Host.Battery, stage.Host.BatteryStatus) = (11, 0.9f, BatteryStatus.Discharging);
        stage.Frames(300).Host.Battery = 0.75f;
        stage.Frames(300).Host.Battery = (float)end;
        stage.Press(Key.F12).Type("overlay").Press(Key.Enter).Frames(2);
        Assert.Contains($"Battery Usage (15m): {percent}%", stage.Texts.Single(text => text.StartsWith("FPS")));
    }

    [Fact]
    public void A_shape_over_the_game_is_seen_for_one_picture()
    {
        // With four sectors the circle is a square on its corner. With the centre at pixel (100,
        // 60), the first point lies 25 across and 25 up, on the square's edge; the second lies 35
        // and 35 away, about 49.5 from the centre, where a round outline would pass.
        using var stage = Stage.Start(static () => DebugExtension.DrawCircle(new(100, 900), 50, SKColors.Red, numSectors: 4));
        Assert.Equal((SKColors.Red, SKColors.Black), Look());
        // The game must ask for another picture once the shape has been drawn, or the shape would
        // stay on the screen.
        Assert.True(stage.Game.NeedsDrawing);
        Assert.Equal((SKColors.Black, SKColors.Black), Look());

        (SKColor OnTheSquare, SKColor OnTheCircle) Look()
        {
            // Each call draws a picture of its own, so the second call sees the one after the
            // shape.
            using var picture = stage.Draw();
            return (picture.GetPixel(125, 35), picture.GetPixel(135, 25));
        }
    }

    [Fact]
    public void A_colour_to_be_keyed_out_covers_the_landscape_until_the_next_one()
    {
        using var stage = WordStage.Start(level: 9);
        foreach (var name in (string[])["SetBGColorGreen", "SetBGColorBlue"])
            DebugOptions.Current.Single(option => option.Name == name).Run();
        stage.Frames();
        // Both colours were run, so finding a single cover shows that the second took the place of
        // the first.
        var covers = Find.Nodes().Where(node => node.Name == "DebugBG").ToList();
        Assert.Equal(new SKColor(0, 30, 255), Assert.Single(covers).Get<Image>()!.Color);
    }

    [Fact]
    public void A_colour_in_the_world_stands_where_its_reference_does_and_removes_what_is_in_its_way()
    {
        using var stage = Stage.Start();
        var (reference, inTheWay) = (new Node("Reference") { Position = new(0, 2), Rotation = 45, Scale = new(2) }, new Node());
        var marketing = new Node().Add(new MarketingDebug
        {
            Is3DBackground = true,
            ReferenceTransform = reference,
            CustomRotation = 90,
            DisableObjects = [inTheWay],
        });
        marketing.ShowGreenDebugBG();
        marketing.ShowYellowDebugBG();

        using var picture = stage.Draw(); // 96 pixels are a unit.
        // The centre is 2 units, or 192 pixels, above the middle. A square of 2 units reaches 96
        // pixels each way, so 90 and 90 away is covered and 112 below is not. Turned by the
        // reference's 45 degrees it would be the other way round, so the custom rotation replaces
        // that one.
        Assert.Equal(
            (new SKColor(255, 240, 0), new SKColor(255, 240, 0), SKColors.Black),
            (picture.GetPixel(270, 288), picture.GetPixel(180, 198), picture.GetPixel(270, 400)));
        Assert.False(inTheWay.IsActive);
    }

    [Fact]
    public void All_options_can_be_read_in_any_window()
    {
        using var stage = Open();
        LocalServices.Current.CloudFolder = "sky"; // The machine's own path may be too long for the list.
        stage.Seconds(0.5).ReadsWell();
    }

    /// <summary>
    /// Tells what an action did by the first of these that exists: the new front with the changed
    /// keys, the first line logged, or "-".
    /// </summary>
    static string OutcomeOf(Stage stage, DebugOption action)
    {
        var (front, stored, lines) = (ControlTests.Front.Name, Stored(), stage.Host.Log.Count);
        Rng.Shared.Seed(1); // What was rolled before must not matter.
        Log.Guard("[DebugConsole]", action.Run);
        // Entries only in the new state were added or changed, those only in the old one removed
        // or changed. A changed entry is in both, hence Distinct on the key. Sorting before taking
        // four keeps the choice the same from run to run.
        var changed = Stored().Except(stored).Union(stored.Except(Stored())).Select(entry => entry.Key).Distinct().Order().Take(4)
            .ToList();
        var said = stage.Host.Log.Skip(lines).Select(line => line.Message.Split('\n')[0]).FirstOrDefault();
        if (!stage.Game.HasQuit)
            stage.Seconds(1);
        var opened = stage.Game.HasQuit ? "the game ends" : ControlTests.Front.Name;
        // What was opened would be in the way of the next action, so the game starts again. A game
        // that has quit comes here too, since its text differs from any front.
        if (opened != front)
        {
            stage.Restart().Seconds(4);
            changed.Insert(0, opened);
        }
        // The data folder and numbers may differ between runs, so the folder is cut out and "Saved
        // 12 files" becomes "Saved # files".
        return changed is not [] ? string.Join(", ", changed)
            : said is null ? "-"
            : Regex.Replace(said.Replace(stage.DataFolder, ""), @"\d+", "#");
    }

    /// <summary>All that is stored for the player, by its key.</summary>
    static Dictionary<string, string> Stored()
    {
        // Files and preferences are flattened into one table. Where a key occurs twice the first
        // one counts, so files win over preferences; without DistinctBy the dictionary would
        // throw. The raw JSON text lets values of any type be compared.
        var files = SaveFileManager.TableOfContents.Values.Select(file => JsonDocument.Parse(file.Text).RootElement);
        var preferences = JsonDocument.Parse(Preferences.Export()).RootElement.EnumerateObject().Select(kind => kind.Value);
        return files.Concat(preferences)
            .SelectMany(file => file.EnumerateObject())
            .Where(entry => entry.Name is not ("PrefData" or "lastPlay" or "lastSave" or "tableOfContents"))
            .DistinctBy(entry => entry.Name)
            .ToDictionary(entry => entry.Name, entry => entry.Value.GetRawText());
    }

    /// <summary>
    /// Applies the values in the order given. Single throws if no option or more than one has the
    /// name.
    /// </summary>
    internal static void Set(params (string Name, object Value)[] values)
    {
        foreach (var (name, value) in values)
            DebugOptions.Current.Single(option => option.Name == name).Set(value);
    }

    /// <summary>
    /// Level 9 counts from 0 and is shown as "Level 10". The caller disposes of the stage.
    /// </summary>
    static Stage Open(int level = 9) => WordStage.Start(level).Press(Key.F12);
}
