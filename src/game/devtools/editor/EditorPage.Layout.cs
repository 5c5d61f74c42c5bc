/*
 * Builds the editor's page and keeps its controls in the fields that the loading, generating and
 * playing code reads and writes. Layout creates the component and the page's layers, and LayForms
 * fills the sheet with seven rows, numbered 0 to 6. The buttons and both dropdowns lead to
 * OnButton, which chooses the action by the name of the scene object. A name given here must
 * therefore match a case in ButtonAction, or the click does nothing.
 */
using Lexiglade.Look;

namespace Lexiglade.Devtools;

public partial class EditorPage
{
    private const float FormTop = 26, RowPitch = 58, RowHeight = 48;

    private PlainField filePathText = null!, packNameText = null!, rewardText = null!, authorText = null!, boardSizeText = null!;
    private PlainField clueText = null!, answerText = null!, dailyText = null!, dailyNameText = null!;

    /// <summary>
    /// One field for each direction, by <see cref="BoardGenerator.ClassOf"/>. Shows how many words lie that way, and takes the number for
    /// the generator.
    /// </summary>
    private PlainField[] countTexts = [];

    private Dropdown packDropdown = null!, levelDropdown = null!;
    private Toggle isHardLevelCheck = null!;
    private Text valueText = null!;

    public static void Layout(SceneObject root)
    {
        var editor = root.Add<EditorPage>();
        var page = editor.PageCanvas.Owner;
        var mint = new Gradient(Color.Hex("#DCEFE4"), Color.Hex("#C5E2D0"));
        page.Layer("Ground").Unmoved().Add(new Fill { Gradient = mint, CoversWindow = true });
        editor.LayForms(page.Layer("Forms"));
        page.Note("Keys", "Drag a word: Q, W turn it, E reverses.  Shift + arrows: browse.  M: merge.", 18, Palette.Forest).Put(360, 463);

        // Reads "Test" once a level is loaded or a board is generated, and "Trying ..." while the
        // generator runs.
        editor.valueText = page.Note("Value", "", 20, Palette.Forest, TextAlign.Left).Put(40, 1236);
        page.PlainButton("SaveAll", "Save all", width: 156, height: 52).Put(260, 1236).OnClick(editor.OnButton);
        page.PlainButton("Save", "Save", width: 156, height: 52).Put(428, 1236).OnClick(editor.OnButton);
        page.PlainButton("Play", "Play", yes: true, width: 164, height: 52).Put(600, 1236).OnClick(editor.OnButton);

        // Added last, so that a dragged word is drawn over everything else.
        editor.editorBoard = EditorBoard.AddTo(page);
    }

    /// <summary>
    /// The middle of a row, since Put takes middles. Row 0 is at 26 + 0 + 24 = 50 and row 6 at 26 +
    /// 348 + 24 = 398. Neighbouring rows are 10 apart.
    /// </summary>
    private static float RowY(int row) => FormTop + row * RowPitch + RowHeight / 2;

    private static void LayOption(Toggle row)
    {
        // Added before the label, so that the label is drawn over it.
        row.Mark = row.Owner.Flat("Chosen", 0, 0, 10, Tone.Moss.Face).Stretched(6, 3, 6, 3).Owner;
        var label = row.Owner.Note("Label", "", 20, Palette.Ink, TextAlign.Left).Anchored(Anchors.Left).At(24, 0);
        row.Shown += on => label.Color = on ? Color.White : Palette.Ink;
    }

    private void LayForms(SceneObject forms)
    {
        forms.Sheet("Paper", corner: 26, tone: Tone.Birch, lip: 5, shadow: .2f).Span(16, 12, 704, 436);
        filePathText = Field("Path", 0, 32, 412);
        Button("Load", "Load", 0, 420, 530);
        Button("LoadBinary", "Load binary", 0, 538, 688);

        (packDropdown, packNameText, rewardText) = (List("Pack", 1), Field("Name", 1, 170, 412), Field("Reward", 1, 420, 556));
        Button("Add Pack", "Add pack", 1, 564, 688);

        (levelDropdown, authorText, boardSizeText) = (List("Level", 2), Field("Author", 2, 170, 412), Field("Size", 2, 420, 530));
        forms.PlainNote("HardCaption", "Hard", 18).Put(548, RowY(2));
        isHardLevelCheck = forms.Toggle("Hard", false).Scaled(.8f).Put(646, RowY(2));

        (clueText, answerText) = (Field("Clue", 3, 32, 688), Field("Answers", 4, 32, 556));
        Button("Correction", "Correction", 4, 564, 688);
        (dailyText, dailyNameText) = (Field("Daily", 5, 32, 412), Field("Daily name", 5, 420, 688));

        // The index in this array is the class number from BoardGenerator.ClassOf, and the
        // generator gets its wishes in the same order. If two fields are swapped, counts and
        // wishes both go to the wrong direction.
        countTexts =
        [
            Field("Order", 6, 32, 136), Field("Reverse", 6, 144, 266), Field("Diagonal", 6, 274, 404), Field("Diag. rev.", 6, 412, 556),
        ];
        Button("Generator", "Generator", 6, 564, 688);

        // Takes the left and right edges: 32 and 412 give a field 380 wide with its middle at 222.
        PlainField Field(string name, int row, float left, float right) =>
            forms.PlainField(name, name, right - left, RowHeight).Put((left + right) / 2, RowY(row));

        // A button is 3 less high than a field and its middle is 1.5 less, so both begin at RowY -
        // 24 and the button ends 3 earlier.
        void Button(string name, string label, int row, float left, float right) =>
            forms.PlainButton(name, label, width: right - left, height: RowHeight - 3)
                .Put((left + right) / 2, RowY(row) - 1.5f).OnClick(OnButton);

        Dropdown List(string name, int row)
        {
            var frame = forms.Figure(name, 130, RowHeight, size => Arts.PlainField(size, 12, Color.White, Tone.Birch.Lip, 2)).Owner;
            frame.Put(97, RowY(row)).PlainNote("Caption", name, 18).At(-53, 0);
            frame.Chevron().At(43, 0);
            var list = frame.Add(new Dropdown
            {
                Caption = frame.Note("Value", "", 20, Palette.Ink, TextAlign.Left).At(3, 0),
                RowHeight = 46,
                MostRows = 7,
                SheetLayout = sheet => sheet.Sheet("Paper", corner: 14, tone: Tone.Birch, lip: 4, shadow: .45f).Stretched(0, -4, 0, -4),
                RowLayout = LayOption,
            });
            // The new value is not passed on. OnButton gets the frame, whose name is "Pack" or
            // "Level", and ButtonAction reads the value from the dropdown.
            list.Changed += _ => OnButton(frame);
            return list;
        }
    }
}
