using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

public partial class SettingPopup
{
    private const float Width = 496, Gap = 16, SmallHeight = 96, Head = 86, Foot = 32;

    /// <summary>How much farther the lower edge of the wide buttons reaches than that of the other rows, in layout units.</summary>
    private const float DeeperLip = 4;

    /// <summary>The middle of the sheet. Leaves room for the fox above it, and for the notice of a copied ID below it.</summary>
    private const float Middle = 648;

    private readonly List<(Image Icon, Toggle Toggle)> switches = [];

    /// <summary>All rows, from the top. Several small buttons share a line.</summary>
    private readonly List<SceneObject> rows = [];

    private SceneObject sheet = null!;
    private Text orrinID = null!, serverTime = null!;
    private Button idButton = null!;
    private PaperButton changeName = null!;
    private TextInput teamDBRootRefPathInputField = null!;

    public static void Layout(SceneObject root) => root.Add<SettingPopup>().Build();

    private void Build()
    {
        sheet = Dialog(232, 922, "Settings", fox: "read").Owner.Put(360, Middle);
        BuildSwitches(Row(sheet.Child("Switches").Sized(Width, 172)));
        BuildAccount(Row(sheet.Well("Orrin ID", Width, 68, corner: 22).Owner));

        Wired(sheet.TextButton("Save", "Save progress", Tone.Leaf, Width, 84, "cloud_save"));
        Wired(sheet.TextButton("SignOut", "Sign out", Tone.Cream, Width, 84, "door_exit"));
        Wired(sheet.TextButton("Resume", "Play on", Tone.Leaf, Width, 84));
        SmallButton("Home", "Home", "home");
        SmallButton("Chapter", "Chapters", "map");
        changeName = SmallButton("ChangeName", "Change name", "edit");
        SmallButton("Rate", "Rate", "star");
        SmallButton("Contact", "Contact", "mail");
        SmallButton("Privacy policy", "Privacy policy", "shield");
        SmallButton("SendLogUs", "Send log", "bug");

        var deletion = Wired(sheet.Child("Delete Account").Sized(Width, 52).Add<TZLButtonGraphics>());
        deletion.Owner.Note("Label", "Delete Account", 22, Tone.Coral.Shade);

        teamDBRootRefPathInputField = sheet.Field("TestDB", Width, 64, hint: "Database root path");
        teamDBRootRefPathInputField.Ended += OnEditEndTeamDBRootRefPath;
        Row(teamDBRootRefPathInputField.Owner);
    }

    private void BuildSwitches(SceneObject row)
    {
        foreach (var (i, (name, label, icon)) in Switches.Index())
        {
            // The whole tile is the button: the switch on it only shows the state, and passes its clicks up.
            var tile = row.Well(name, 156, 172).At((i - 1) * 170, 0).Owner;
            tile.Add<TZLButtonGraphics>().Clicked += OnButton;
            tile.Text("Label", label, 22).At(0, 1);
            var toggle = tile.Toggle("Switch").At(0, -44);
            toggle.Interactable = false;
            switches.Add((tile.Icon("Icon", $"{icon}_on", 56).At(0, 48), toggle));
        }
    }

    private void BuildAccount(SceneObject well)
    {
        idButton = well.Add<TZLButtonGraphics>().OnClick(OnButton);
        orrinID = well.Note("Id", "", 21, align: TextAlign.Left).Fit(290).At(22 - Width / 2, 0);
        orrinID.InlineSprites = ["icon_copy"];
        serverTime = well.Note("ServerTime", "", 18, align: TextAlign.Right).At(Width / 2 - 22, 0);
    }

    private PaperButton SmallButton(string name, string label, string icon)
    {
        var button = Wired(sheet.Button(name, Width, SmallHeight, corner: 22));
        button.Icon = button.Face.Icon("Icon", icon, 46).At(0, 16);
        button.Face.Text("Label", label, 19).At(0, -26);
        return button;
    }

    private T Wired<T>(T button) where T : Button
    {
        Row(button.Owner);
        return button.OnClick(OnButton);
    }

    private SceneObject Row(SceneObject row)
    {
        rows.Add(row.Anchored(Anchors.Top));
        return row;
    }

    /// <summary>Shows the rows that are offered now, and makes the sheet as high as they are.</summary>
    private void Arrange()
    {
        rows.ForEach(row => row.Active = Offers(row.Name));
        var small = rows.FindAll(row => row.Active && row.Size.Y == SmallHeight);
        float y = Head;
        foreach (var row in rows.Where(row => row.Active && !small.Skip(1).Contains(row)))
        {
            foreach (var line in row == small.FirstOrDefault() ? small.Chunk(small.Count == 4 ? 2 : 3) : [[row]])
                y += PlaceLine(line, y) + Gap;
        }

        sheet.Sized(sheet.Size.X, y - Gap + Foot);
    }

    /// <summary>The rows of a line have one width. Returns the line's height.</summary>
    private static float PlaceLine(SceneObject[] line, float y)
    {
        float pitch = (Width + Gap) / line.Length, height = line[0].Size.Y;
        foreach (var (i, row) in line.Index())
            row.Sized(pitch - Gap, height).At((i - (line.Length - 1) / 2f) * pitch, -y);

        return height + (line[0].Get<TextButton>() == null ? 0 : DeeperLip);
    }
}
