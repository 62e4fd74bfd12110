using ArchUnitNET.Domain;
using ArchUnitNET.Domain.Dependencies;
using ArchUnitNET.Loader;
using Kestrane.Game.App;

namespace Kestrane.Game.Tests;

public class ArchitectureTests
{
    static readonly string[] floors = ["Foundation", "Ui", "Core", "WordGame", "Features", "App"];

    [Fact]
    public void Floors_use_only_those_before_them_and_features_keep_apart()
    {
        var game = new ArchLoader().LoadAssemblies(typeof(GameStart).Assembly).Build();
        var uses = game.Types.Where(IsOfGame)
            .SelectMany(user => user.Dependencies.SelectMany(TargetsOf).Where(IsOfGame).Select(used => (User: user, Used: used)))
            .Distinct()
            .ToList();
        var across = uses.Where(use => FeatureOf(use.User) is { } one && FeatureOf(use.Used) is { } other && one != other)
            .ToList();
        var needs = across.Select(use => (FeatureOf(use.User), FeatureOf(use.Used))).ToHashSet();

        string[] faults =
        [
            .. game.Types.Where(type => IsOfGame(type) && FloorOf(type) < 0)
                .Select(type => $"{type.FullName} stands on no floor"),
            .. Tell("reaches a later floor", uses.Where(use => FloorOf(use.User) < FloorOf(use.Used))),
            .. Tell("uses another feature's screen", across.Where(use => FoldersOf(use.Used).Contains("Screens"))),
            .. Tell("names a feature outside the list of features", uses.Where(IsShortcutToFeature)),
            .. Tell("needs a feature that needs it",
                across.Where(use => needs.Contains((FeatureOf(use.Used), FeatureOf(use.User))))),
            .. Tell("uses what is dormant", UsesOfDormant(game)),
        ];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    // Console options and gallery pages may show it.
    static IEnumerable<(IType User, IType Used)> UsesOfDormant(Architecture game) =>
        from user in game.Types
        where IsOfGame(user) && !IsDormant(user) && !IsForDevelopers(user)
        from use in user.Dependencies
        where (use as IMemberTypeDependency)?.OriginMember is not { } member || !IsForDevelopers(member)
        from used in TargetsOf(use)
        where IsOfGame(used) && IsDormant(used)
        select (user, used);

    static bool IsDormant(IType type) => FoldersOf(type).Contains("Dormant");

    static bool IsForDevelopers(IType type) =>
        FoldersOf(type) is ["App", "Gallery" or "DevTools", ..] || type.Name.EndsWith("Options") || type.Name.EndsWith("Pages");

    static bool IsForDevelopers(IMember member) =>
        member.Attributes.Any(attribute => attribute.Name is nameof(DebugOptionAttribute) or nameof(GalleryPageAttribute));

    static IEnumerable<string> Tell(string fault, IEnumerable<(IType User, IType Used)> uses) =>
        uses.Select(use => $"{use.User.FullName} {fault}: {use.Used.FullName}");

    // Otherwise a feature could not be removed by deleting its folders and its line in the list.
    static bool IsShortcutToFeature((IType User, IType Used) use) =>
        FeatureOf(use.User) is null && FeatureOf(use.Used) is not null && use.User.Name != "FeatureList";

    static IEnumerable<IType> TargetsOf(ITypeDependency use) =>
        use.TargetGenericArguments.Select(argument => argument.Type).Prepend(use.Target);

    static bool IsOfGame(IType type) =>
        type is not GenericParameter && $"{type.Namespace.FullName}.".StartsWith("Kestrane.Game.");

    static string[] FoldersOf(IType type) => type.Namespace.FullName.Split('.')[2..];

    static int FloorOf(IType type) => Array.IndexOf(floors, FoldersOf(type).FirstOrDefault());

    static string? FeatureOf(IType type) =>
        FoldersOf(type) switch
        {
            ["Features", "Events", var name, ..] => name,
            ["Features", var name, ..] => name,
            _ => null,
        };
}
