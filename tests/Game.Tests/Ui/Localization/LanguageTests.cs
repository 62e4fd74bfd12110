/*
 * Checks how written text becomes the player's language: which language is chosen, how a text is
 * matched to a table and its gaps filled, and how bundles bring new tables. Most cases pack small
 * XML tables into a zip in memory, hand it to LocalizationManager as a bundle and then read labels
 * or look up tags. Speak does this in the needed order, and cases that call Stage.Start themselves
 * work with the tables the game already has.
 */
using System.IO.Compression;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Tests.Ui.Localization;

public class LanguageTests
{
    /// <summary>
    /// Keys are the names inside the bundle, a table and a language code. The English entries link
    /// a written text to its tag, and the other languages are found by that tag. Of the two entries
    /// for txtPlay the first is the one in use.
    /// </summary>
    static readonly Dictionary<string, string> files = new()
    {
        ["strings-EN"] = """
            <texts number="1,234,567">
              <string name="txtPlay" text="Play" />
              <string name="txtPlay" text="The first one counts" />
              <string name="Level {0}" text="Level {0}" />
              <string name="{0} coins" text="{0} coins" />
              <string name="You have {0} coins" text="You have {0} coins" />
              <string name="{0} of {1}" text="{0} of {1}" />
              <string name="May {0}" text="May {0}" />
              <string name="Found {0}" text="Found {0}" textGaps="0" />
              <string name="Win {0}" text="Win {0}" phraseGaps="0" />
              <string name="txtBonus" text="Bonus" />
              <string name="txtNew" text="New" />
            </texts>
            """,
        ["strings-ES"] = """
            <texts language="Spanish" number="1.234.567" bundle="none">
              <string name="txtPlay" text="Jugar" />
              <string name="Level {0}" text="Nivel {0}" />
              <string name="{0} coins" text="{0} monedas" />
              <string name="You have {0} coins" text="Tienes {0} monedas" />
              <string name="{0} of {1}" text="De {1}, {0}" />
              <string name="May {0}" text="{0:ro} de mayo" />
              <string name="Found {0}" text="Hallado: {0}" />
              <string name="Win {0}" text="Gana {0}" />
              <string name="txtBonus" text="Premio {0}" />
            </texts>
            """,
        ["strings-FR"] = """<texts isLanguageEnabled="false" />""",
        ["strings-IT"] = "<texts />",
        ["strings-HI"] = """<texts disableBoldText="true" />""",
        ["Quests-ES"] = """<quests><string name="txtPlay" text="Juega" /><string name="txtWin" text="Gana" /></quests>""",
    };

    /// <summary>
    /// A region falls back to its language (de-AT gives DE), and a system language or a stored
    /// choice that is not on offer gives EN. A valid choice goes before the system's language.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "", "DE")]
    [InlineData("fi", "", "EN")]
    [InlineData("de", "ES", "ES")]
    [InlineData("de", "XX", "EN")]
    public void The_first_start_follows_the_system_and_later_ones_the_choice(string system, string chosen, string code)
    {
        using var stage = Stage.Start();
        stage.Host.Language = system;
        Preferences.SetString("currentLanguage", chosen);

        Assert.Equal(code, LocalizationManager.CurrentLanguage.LanguageCode);
        // The system now speaks French, but the language of the first start must hold, even where
        // nobody chose one.
        stage.Host.Language = "fr";
        stage.Restart();
        Assert.Equal(code, LocalizationManager.CurrentLanguage.LanguageCode);
    }

    [Fact]
    public void A_choice_changes_every_text_at_once_and_is_kept()
    {
        using var stage = Stage.Start(() =>
        {
            LocalizationManager.Initialize();
            var screen = Scenes.Active.Root.Canvas("Screen");
            screen.Title("Level 7", Top(100));
            new LanguageSelection().Open();
        });

        stage.Seconds(0.5).Tap("Español");
        // The title and the window's heading change while both are open, without being built
        // again.
        Assert.Equal(["Nivel 7", "Idioma"], stage.Texts.Take(2));
        // Just one language carries the tick, and it is the one that was tapped.
        Assert.Equal("Español", Assert.Single(Find.Nodes(), node => node.Name == "Tick").Parent!.Name);

        stage.Restart();
        Assert.True(stage.Sees("Nivel 7"));
        stage.ReadsWell();
    }

    /// <summary>
    /// A text is found by tag or by its English wording, and the longer pattern goes before "{0}
    /// coins". Numbers are regrouped even in a text that no pattern fits (Ada's points). "{0:ro}"
    /// adds its ending to 1 but not to 11. textGaps keeps the filling as written, so "Play" stays,
    /// while phraseGaps translates it, so "5 coins" becomes "5 monedas". A gap with nothing to fill
    /// it is shown as it stands.
    /// </summary>
    [Theory]
    [InlineData("txtPlay", "Jugar")]
    [InlineData("Play", "Jugar")]
    [InlineData("Level 7", "Nivel 7")]
    [InlineData("1,500 coins", "1.500 monedas")]
    [InlineData("You have 5 coins", "Tienes 5 monedas")]
    [InlineData("3 of 12", "De 12, 3")]
    [InlineData("May 1", "1ro de mayo")]
    [InlineData("May 11", "11 de mayo")]
    [InlineData("Found Play", "Hallado: Play")]
    [InlineData("Win 5 coins", "Gana 5 monedas")]
    [InlineData("Bonus", "Premio {0}")]
    [InlineData("New", "New")]
    [InlineData("Ada has 1,500 points", "Ada has 1.500 points")]
    public void What_code_writes_is_said_in_the_players_language(string written, string shown)
    {
        // Only "New" logs this error. Expect lets it pass, and the last check pins down which case
        // has it.
        using var stage = Speak("ES").Expect("There is no Spanish text for 'txtNew'");
        var label = new Node().Add(new Label { Text = written });

        Assert.Equal(shown, label.ReadableText);
        // A verbatim label skips translation and the regrouping of numbers alike.
        label.IsVerbatim = true;
        Assert.Equal(written, label.ReadableText);
        Assert.Equal(written == "New" ? ["[Localization] There is no Spanish text for 'txtNew'."] : [], stage.Errors);
    }

    /// <summary>
    /// No bundle is loaded, so the grouping comes from the game's own tables. French uses spaces
    /// that do not break, which keeps a number on one line, and Hindi groups by two digits above
    /// the last three.
    /// </summary>
    [Theory]
    [InlineData("en", "1,234,567")]
    [InlineData("de", "1.234.567")]
    [InlineData("fr", "1\u00A0234\u00A0567")]
    [InlineData("hi", "12,34,567")]
    public void Large_numbers_are_written_as_the_player_does(string system, string shown)
    {
        using var stage = Stage.Start();
        stage.Host.Language = system;
        LocalizationManager.Initialize();
        Assert.Equal(shown, new Node().Add(new Label { Text = $"{1234567:N0}" }).ReadableText);
    }

    /// <summary>
    /// The tables are asked in the order given. Notes has no entry, so Quests answers "Juega";
    /// Quests lacks txtBonus, so the general table answers. txtWin stands only in Quests and gives
    /// null, as that table was not named.
    /// </summary>
    [Theory]
    [InlineData("txtPlay", "Jugar")]
    [InlineData("txtPlay", "Juega", XMLDatabase.Notes, XMLDatabase.Quests)]
    [InlineData("txtBonus", "Premio {0}", XMLDatabase.Quests)]
    [InlineData("txtWin", null)]
    public void A_tag_is_looked_up_in_the_given_tables_and_then_in_the_general_one(
        string tag, string? text, params XMLDatabase[] databases)
    {
        using var stage = Speak("ES");
        Assert.Equal(text, LocalizationManager.GetTextWithTag(tag, databases));
    }

    [Fact]
    public void A_single_table_answers_for_itself_and_any_language_can_be_asked()
    {
        using var stage = Speak("EN");
        Assert.Equal("Bonus", LocalizationManager.GetTextWithTag("txtBonus"));
        // One table passed by itself is another call than an array of one: it does not fall back
        // to the general table, but gives an empty text and logs it.
        Assert.Equal("", LocalizationManager.GetTextWithTag("txtBonus", XMLDatabase.Quests));
        Assert.Contains(stage.Host.Log, line => line.Message == "[Localization] Cannot get text from tag: txtBonus.");

        // English is spoken here, yet Spanish can be asked for by its code. A missing tag gives
        // null and not the English text.
        Assert.Equal("Juega", LocalizationManager.GetTextWithTag("txtPlay", "ES", XMLDatabase.Quests));
        Assert.Null(LocalizationManager.GetTextWithTag("txtNew", "ES"));
    }

    [Fact]
    public void A_bundle_changes_the_labels_on_screen_and_may_end_translation()
    {
        using var stage = Speak("ES");
        var label = Scenes.Active.Root.Canvas("Screen").Title("Play", Middle());
        // Kept from before the change, as the new text must also be measured anew: it has to be
        // more than twice as wide.
        var width = label.PreferredWidth;

        Receive("""{ "useAssetBundles": false }""", "Jugar a las palabras");
        Assert.Equal(("Jugar a las palabras", true), (label.ReadableText, label.PreferredWidth > 2 * width));
        // The settings of the first bundle were taken in together with its texts and shut the door
        // behind it, so this one is ignored.
        Receive("{}", "Nada");
        Assert.Equal("Jugar a las palabras", label.ReadableText);

        // AssignTextFilesFromBundle is not held up by that switch. With translation turned off,
        // the label falls back to what the code wrote.
        LocalizationManager.AssignTextFilesFromBundle(
            Bundle.Open(Pack(new() { ["LocalizationSettings"] = """{ "useLocalization": false }""" }), "localization"));
        Assert.Equal("Play", label.ReadableText);

        static void Receive(string settings, string play) =>
            LocalizationManager.InitializeFromBundles(Bundle.Open(
                Pack(new()
                {
                    ["LocalizationSettings"] = settings,
                    ["strings-ES"] = $"""<texts><string name="txtPlay" text="{play}" /></texts>""",
                }),
                "localization"));
    }

    [Fact]
    public void A_language_that_came_in_a_bundle_is_still_spoken_after_a_restart()
    {
        // The restart drops the bundle but not the stored choice, so Italian must be spoken once
        // its table is handed in again.
        using var stage = Speak("IT").Restart();
        LocalizationManager.AssignTextFilesFromBundle(Bundle.Open(Pack(files), "localization"));
        Assert.Equal("IT", LocalizationManager.CurrentLanguage.LanguageCode);
    }

    /// <summary>
    /// The Spanish table names a bundle, but none can be fetched on this stage. The request must
    /// still end with the language changed, using the texts at hand.
    /// </summary>
    [Fact]
    public void A_language_whose_bundle_cannot_be_fetched_is_spoken_with_what_there_is()
    {
        using var stage = Speak("EN");
        var label = Scenes.Active.Root.Canvas("Screen").Title("Play", Middle());
        var spanish = LocalizationManager.Languages.Single(language => language.LanguageCode == "ES");
        label.Run(LocalizationManager.RequestLanguageBundle(spanish));
        stage.UntilSeen("Jugar");
    }

    [Fact]
    public void A_language_that_has_a_bundle_gets_it_from_the_bundle_manager()
    {
        var folder = Directory.CreateTempSubdirectory("languages-").FullName;
        string settings;
        // This stage is opened only to read the current settings, and it is closed before the real
        // one starts with the changed path.
        using (Stage.Start())
            settings = Json.Write(Settings.Current with { LanguageBundlePath = new Uri(folder).AbsoluteUri });
        using var content = new ChangedContent(("Settings", settings));
        // The folder is still empty during startup, so the failed manifest is expected.
        using var stage = StartStage.Open(options: content.Use).UntilStage(LoadingStage.EndOfStartup).Expect("manifest failed");
        LocalizationManager.AssignTextFilesFromBundle(Bundle.Open(Pack(files), "localization"));

        // The bundle is looked for under the platform's folder, by the name in the Spanish table's
        // bundle attribute, "none".
        Directory.CreateDirectory(Path.Combine(folder, "Android"));
        File.WriteAllBytes(
            Path.Combine(folder, "Android", "none"),
            Pack(new() { ["strings-ES"] = """<texts><string name="txtPlay" text="A jugar" /></texts>""" }));
        var spanish = LocalizationManager.Languages.Single(language => language.LanguageCode == "ES");
        QVGameManager.Instance.Run(LocalizationManager.RequestLanguageBundle(spanish));
        // Waits for "A jugar", which only the fetched bundle holds; the table handed in above says
        // "Jugar".
        stage.Until(() => LocalizationManager.GetTextWithTag("txtPlay") == "A jugar");
        Assert.Contains("none", AssetManager.Instance.LoadedBundles);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_language_can_be_held_back_or_go_without_bold_letters()
    {
        using var stage = Speak("EN");
        Assert.DoesNotContain(LocalizationManager.Languages, language => language.LanguageCode == "FR");

        // Both labels show the same letters, so a difference in width can only come from the bold
        // weight.
        var (marked, plain) = (new Node().Add(new Label { Text = "<b>Ada</b>" }), new Node().Add(new Label { Text = "Ada" }));
        Assert.NotEqual(plain.PreferredWidth, marked.PreferredWidth);
        // Labels that already exist must be measured again when the new language forbids bold
        // text.
        stage.Speak("HI");
        Assert.Equal(plain.PreferredWidth, marked.PreferredWidth);
    }

    /// <summary>Starts a game that has got the texts above in a bundle.</summary>
    static Stage Speak(string code)
    {
        var stage = Stage.Start(LocalizationManager.Initialize);
        // The tables come before the choice, so that a language the bundle brings can be chosen.
        LocalizationManager.AssignTextFilesFromBundle(Bundle.Open(Pack(files), "localization"));
        return stage.Speak(code);
    }

    /// <summary>
    /// Writes each text as an XML entry of a zip. In this mode an archive allows one open entry at
    /// a time, so the writer is closed within each round.
    /// </summary>
    static byte[] Pack(Dictionary<string, string> texts)
    {
        using var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, content) in texts)
            {
                using var entry = new StreamWriter(archive.CreateEntry(name + ".xml").Open());
                entry.Write(content);
            }
        }
        // The bytes are taken only after the archive is closed, because closing writes the
        // directory without which the zip cannot be read.
        return file.ToArray();
    }
}
