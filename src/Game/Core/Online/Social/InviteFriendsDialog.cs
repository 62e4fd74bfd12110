/*
 * Turns the page of friends given to Build into a grid of rows with check marks, and hands the
 * chosen identifiers to FacebookController. OnCreated makes one row per friend, so Build has to
 * run before it. A row's toggle and the one for all update each other, and both refresh the count.
 * Invite copies the marks back to the friends and closes the dialog only if enough are selected.
 */
namespace Kestrane.Game.Core.Online.Social;

/// <summary>Lets the player select the friends to invite.</summary>
[DialogSlot(DialogType.InviteFriends)]
sealed class InviteFriendsDialog : Dialog
{
    /// <summary>
    /// Holds the rows in the order of data, which Invite relies on to pair them.
    /// </summary>
    readonly List<InviteFriendListItem> items = [];
    List<InvitableFriend> data = [];
    Toggle selectAllToggle = null!;
    Label numFriendSelected = null!;

    /// <summary>Sets the friends to list; call it before showing the dialog.</summary>
    public void Build(List<InvitableFriend> friends) => data = friends;

    protected override void OnCreated()
    {
        var card = Card("Invite Friends", (980, 1640), (1760, 980));
        var head = card.Part("Select all", Top(120)).Turns(Top(120).Sized(820, 100), Top(120).Sized(1660, 100));
        head.Add<Touchable>();
        numFriendSelected = head.Text("", at => at.Fill(right: 90), 44);
        numFriendSelected.Align = Align.Left;
        selectAllToggle = head.CheckMark(Right(18));
        selectAllToggle.OnChanged.Add(SelectAllToggleClick);

        var list = card.Part("List", at => at.Fill(left: 50, top: 230, right: 50, bottom: 250)).Add<ScrollView>().Content;
        list.Add(new GridLayout { CellSize = new(400, 120), Spacing = new(20), Align = Align.Upper });
        list.Add(new FitContent { Height = true });
        foreach (var friend in data)
        {
            var item = list.Part(friend.Name, Top()).Add<InviteFriendListItem>();
            item.Build(friend.Name, friend.AvatarUrl);
            item.ToggleCheck.OnChanged.Add(_ => UpdateSelectAllToggle(), this);
            items.Add(item);
        }
        card.Button(Skin.Gold, "Invite", Bottom(50), Invite);
        // Gives the label its first text, since it is created empty and otherwise changes only
        // when a toggle does.
        UpdateNumFriendSelected();
    }

    void UpdateNumFriendSelected() =>
        numFriendSelected.Text = items.Count(item => item.ToggleCheck.IsOn) switch
        {
            0 => "No friend is selected",
            1 => "1 friend is selected",
            var count => $"{count} friends are selected",
        };

    void SelectAllToggleClick(bool isOn)
    {
        // Rows are set quietly so that they do not each call UpdateSelectAllToggle; the count is
        // then refreshed once for all of them.
        foreach (var item in items)
            item.ToggleCheck.SetQuietly(isOn);
        UpdateNumFriendSelected();
    }

    void UpdateSelectAllToggle()
    {
        // The upper mark is on only while each row is: clearing one of 20 clears it, and marking
        // that row again restores it. Setting it quietly keeps SelectAllToggleClick from
        // overwriting the rows.
        selectAllToggle.SetQuietly(items.All(item => item.ToggleCheck.IsOn));
        UpdateNumFriendSelected();
    }

    void Invite()
    {
        // Pairs friend and row by position and overwrites ShouldInvite, which starts as true.
        foreach (var (friend, item) in data.Zip(items))
            friend.ShouldInvite = item.ToggleCheck.IsOn;
        var chosen = data.Where(friend => friend.ShouldInvite).Select(friend => friend.Id).ToList();
        // Too small a selection leaves the dialog open with its marks, so the player can add more.
        if (chosen.Count < CommonConst.MIN_INVITE_FRIEND)
        {
            Toast.ShowMessage($"You need to invite at least {CommonConst.MIN_INVITE_FRIEND} friends");
            return;
        }

        // Close first, or the restored dialog would cover the next prompt.
        Close();
        // InviteFriends splits this text at the commas again, so an identifier must not contain
        // one.
        FacebookController.Instance.InviteFriends(string.Join(',', chosen));
    }
}
