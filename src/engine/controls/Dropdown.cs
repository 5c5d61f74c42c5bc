namespace Lexiglade.Engine;

/// <summary>A control that opens a list of texts above everything else, of which the player picks one.</summary>
public class Dropdown : Control, IClickHandler
{
    private const float Gap = 6;

    private SceneObject? open;
    private int chosen;

    public event Action<int>? Changed;

    /// <summary>Shows the chosen option.</summary>
    public Text? Caption { get; set; }

    public float RowHeight { get; set; } = 64;

    /// <summary>The most rows that the open list shows. A longer list scrolls.</summary>
    public int MostRows { get; set; } = 8;

    /// <summary>Gives the open list its background.</summary>
    public Action<SceneObject>? SheetLayout { get; set; }

    /// <summary>Gives a row its look. The row is a toggle that is on for the chosen option, and its first text shows the option.</summary>
    public Action<Toggle> RowLayout { get; set; } = row => row.Owner.Child("Label").Stretched().Add(new Text { Tags = false });

    /// <summary>The texts to choose from. Setting them closes the list and keeps the value in range, without an event.</summary>
    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            Close();
            field = [.. value];
            SetSilently(chosen);
        }
    } = [];

    /// <summary>The index of the chosen option; 0 when there are none.</summary>
    public int Value
    {
        get => chosen;
        set
        {
            int before = chosen;
            SetSilently(value);
            if (chosen != before)
                Changed.Raise(chosen);
        }
    }

    public bool IsOpen => open.Exists();

    bool IClickHandler.TakesClick => IsInteractable;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(int value)
    {
        chosen = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
        Caption?.Value = Options.ElementAtOrDefault(chosen) ?? "";
    }

    public void Open()
    {
        if (IsOpen || !IsInteractable || Options.Count == 0)
            return;

        open = SceneObject.Build("DropdownList", null, BuildList);

        // EarlyStep lets the back key close the list before the page behind it can use the key.
        Run.EarlyStep += CloseOnBack;
    }

    public void Close()
    {
        if (open == null)
            return;

        Run.EarlyStep -= CloseOnBack;
        open.Destroy();
        open = null;
    }

    void IClickHandler.OnClick(PointerEvent pointer) => Open();

    protected override void OnCreated()
    {
        base.OnCreated();
        SetSilently(chosen);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    private void CloseOnBack()
    {
        if (Input.UseBack())
            Close();
    }

    private void BuildList(SceneObject screen)
    {
        screen.Add(new Canvas { Overlay = true, Order = int.MaxValue });
        var outside = screen.Child("Outside").Stretched();
        outside.Add(new HitArea { CoversWindow = true });
        outside.Add(new Dismisser(this));

        var sheet = screen.Child("Sheet");
        PlaceSheet(sheet, screen);
        SheetLayout?.Invoke(sheet);
        var list = ScrollView.AddTo(sheet.Child("Options").Stretched(), new RecyclingList(RowHeight, BuildRow, FillRow));
        (list.Count, list.Movement) = (Options.Count, ScrollMovement.Clamped);
        list.Show(chosen);
    }

    /// <summary>Places the open list below the control if it fits there, and otherwise above. The list never leaves the stage.</summary>
    private void PlaceSheet(SceneObject sheet, SceneObject screen)
    {
        var own = Rect.Between(screen.ToLocal(Owner.WorldRect.Min), screen.ToLocal(Owner.WorldRect.Max));
        float below = own.Bottom - Gap - screen.Rect.Bottom, above = screen.Rect.Top - own.Top - Gap;
        float height = Math.Min(Math.Min(Options.Count, MostRows) * RowHeight, Math.Max(below, above));
        sheet.Sized(own.Width, height).At(own.Center.X, height <= below ? own.Bottom - Gap - height / 2 : own.Top + Gap + height / 2);
    }

    private void BuildRow(SceneObject row)
    {
        var toggle = row.Add<Toggle>();
        RowLayout(toggle);
        toggle.Changed += _ =>
        {
            int picked = row.GetAbove<RecyclingList>()!.IndexOf(row);
            Close();
            Value = picked;
        };
    }

    private void FillRow(SceneObject row, int index)
    {
        row.Name = $"Option {index}";
        row.Get<Toggle>()!.SetSilently(index == chosen);
        row.GetBelow<Text>()?.Value = Options[index];
    }

    /// <summary>A click beside the list closes it and does nothing else.</summary>
    private sealed class Dismisser(Dropdown dropdown) : Component, IClickHandler
    {
        public CursorShape Cursor => CursorShape.Arrow;

        public void OnClick(PointerEvent pointer) => dropdown.Close();
    }
}
