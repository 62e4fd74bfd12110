/*
 * Reads the types of the game's assembly and checks its layering by their namespaces. The part
 * after Kestrane.Game names the floor, and below Features also the feature, so moving a type to
 * another namespace changes what it may use. One test looks at all uses between types for
 * forbidden directions; the other walks along the uses from the start of the game and reports code
 * that it never meets. Both list all faults at once.
 */
using ArchUnitNET.Domain;
using ArchUnitNET.Domain.Dependencies;
using ArchUnitNET.Loader;
using Kestrane.Game.App;

namespace Kestrane.Game.Tests;

public class ArchitectureTests
{
    /// <summary>
    /// The order is the rule: a type may use its own floor and those before it. Core may use Ui,
    /// but not Features. As Dormant comes last, no other floor may use it.
    /// </summary>
    static readonly string[] floors = ["Foundation", "Ui", "Core", "WordGame", "Features", "App", "Dormant"];

    /// <summary>
    /// Loaded once for both tests, as it means reading the whole assembly.
    /// </summary>
    static readonly List<IType> types =
        [.. new ArchLoader().LoadAssemblies(typeof(GameStart).Assembly).Build().Types.Where(IsOfGame)];

    [Fact]
    public void Floors_use_only_those_before_them_and_features_keep_apart()
    {
        var uses = types
            .SelectMany(user => user.Dependencies.SelectMany(TargetsOf).Where(IsOfGame).Select(used => (User: user, Used: used)))
            .Distinct()
            .ToList();
        var across = uses.Where(use => FeatureOf(use.User) is { } one && FeatureOf(use.Used) is { } other && one != other)
            .ToList();
        // Pairs of features by name, so that two features are found to need each other even if
        // different types are involved in each direction.
        var needs = across.Select(use => (FeatureOf(use.User), FeatureOf(use.Used))).ToHashSet();

        string[] faults =
        [
            .. types.Where(type => FloorOf(type) < 0).Select(type => $"{type.FullName} stands on no floor"),
            .. Tell("reaches a later floor", uses.Where(use => FloorOf(use.User) < FloorOf(use.Used))),
            .. Tell("uses another feature's screen", across.Where(use => FoldersOf(use.Used).Contains("Screens"))),
            .. Tell("names a feature outside the list of features", uses.Where(IsShortcutToFeature)),
            .. Tell("needs a feature that needs it",
                across.Where(use => needs.Contains((FeatureOf(use.Used), FeatureOf(use.User))))),
        ];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    [Fact]
    public void What_the_game_never_reaches_stands_on_a_floor_of_its_own()
    {
        // The walk begins at GameStart and at the types with a DialogSlotAttribute, which count as
        // reached without a user.
        HashSet<IType> reached = [.. types.Where(type => type.Name == nameof(GameStart) || Has(type, nameof(DialogSlotAttribute)))];
        Queue<IType> next = new(reached);
        while (next.TryDequeue(out var user))
        {
            // Uses by members for developers are not followed, so a type that only a debug option
            // needs still counts as never reached.
            foreach (var used in user.Dependencies.Where(use => !IsForDevelopers(use)).SelectMany(TargetsOf))
            {
                // Add is false for a type that is already known, which ends the walk even where
                // types use each other in a circle.
                if (IsOfGame(used) && !IsConsole(used) && reached.Add(used))
                    next.Enqueue(used);
            }
        }
        var asleep = types.Where(type => !reached.Contains(type) && HasCode(type) && !IsForDevelopers(type) && !IsAsleep(type));
        Assert.True(!asleep.Any(), string.Join('\n', asleep.Select(type => $"{type.FullName} is never reached")));
    }

    /// <summary>
    /// Interfaces, and classes whose methods are all generated by the compiler, are not reported as
    /// unreached.
    /// </summary>
    static bool HasCode(IType type) => type is Class && type.Members.OfType<MethodMember>().Any(method => !method.IsCompilerGenerated);

    static bool IsConsole(IType type) => FoldersOf(type) is ["App", "Gallery" or "DevTools", ..];

    // Console options and gallery pages lie with what they change and show, and what only they need in a folder Testers.
    static bool IsForDevelopers(IType type) =>
        IsConsole(type) || FoldersOf(type) is ["Foundation", "Diagnostics"] or [.., "Testers"] || type.Members.Any(IsForDevelopers);

    /// <summary>
    /// A use that does not come from a member, such as a base class, has no OriginMember and is
    /// followed.
    /// </summary>
    static bool IsForDevelopers(ITypeDependency use) =>
        (use as IMemberTypeDependency)?.OriginMember is { } member && IsForDevelopers(member);

    static bool IsForDevelopers(IMember member) =>
        Has(member, nameof(DebugOptionAttribute)) || Has(member, nameof(GalleryPageAttribute));

    static bool Has(IHasAttributes holder, string attribute) => holder.Attributes.Any(each => each.Name == attribute);

    static IEnumerable<string> Tell(string fault, IEnumerable<(IType User, IType Used)> uses) =>
        uses.Select(use => $"{use.User.FullName} {fault}: {use.Used.FullName}");

    // Otherwise a feature could not be removed by deleting its folders and its line in the list.
    static bool IsShortcutToFeature((IType User, IType Used) use) =>
        FeatureOf(use.User) is null && FeatureOf(use.Used) is not null && use.User.Name != "FeatureList";

    /// <summary>
    /// Gives the target and its generic arguments at any depth, so a use of
    /// List&lt;Dictionary&lt;string, Card&gt;&gt; is also one of Card.
    /// </summary>
    static IEnumerable<IType> TargetsOf(ITypeDependency use) => use.TargetGenericArguments.SelectMany(TypesOf).Prepend(use.Target);

    static IEnumerable<IType> TypesOf(GenericArgument argument) =>
        argument.GenericArguments.SelectMany(TypesOf).Prepend(argument.Type);

    /// <summary>
    /// The dot added at the end lets Kestrane.Game itself match, but not a namespace such as
    /// Kestrane.Games.
    /// </summary>
    static bool IsOfGame(IType type) =>
        type is not GenericParameter && $"{type.Namespace.FullName}.".StartsWith("Kestrane.Game.");

    /// <summary>
    /// Kestrane.Game.Features.Events.Cup becomes Features, Events, Cup. Call it only for types that
    /// pass IsOfGame, since a namespace of a single part would make the range throw.
    /// </summary>
    static string[] FoldersOf(IType type) => type.Namespace.FullName.Split('.')[2..];

    /// <summary>
    /// Gives -1 for an unknown folder and for a type directly in Kestrane.Game.
    /// </summary>
    static int FloorOf(IType type) => Array.IndexOf(floors, FoldersOf(type).FirstOrDefault());

    static bool IsAsleep(IType type) => FoldersOf(type) is ["Dormant", ..];

    /// <summary>
    /// A sleeping feature has the same name as one that is awake: both Features.Events.Cup and
    /// Dormant.Features.Events.Cup give "Cup". The Events pattern has to come first, or all events
    /// would count as one feature.
    /// </summary>
    static string? FeatureOf(IType type) =>
        FoldersOf(type)[(IsAsleep(type) ? 1 : 0)..] switch
        {
            ["Features", "Events", var name, ..] => name,
            ["Features", var name, ..] => name,
            _ => null,
        };
}
