/*
 * Lays out two fields and two answers on a device sheet, and wires them to each other. Submit
 * alone judges the password: it stores the verdict in isRefused and announces the change, upon
 * which the layout's handler colours the field and the note. An accepted password closes the
 * sheet, and the callback gets the name and only the length of the password.
 */
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>A sheet that asks for a name and a password, and does nothing with them.</summary>
internal sealed class FormSheet(Action<string> done) : DeviceSheet
{
    private const int ShortestPassword = 8;

    private bool isRefused;

    public static void Layout(SceneObject page, FormSheet sheet)
    {
        float y = page.PlainSheet(656, "emblem_glade", "A form", "Nothing that you type here is kept", sheet.Cancel).ContentTop;
        var name = page.PlainField("Name", "Name", limit: 20).Put(360, y + 62);
        var password = page.PlainField("Password", "Password", secret: true).Put(360, y + 198);
        var note = page.PlainNote("Note", $"At least {ShortestPassword} characters.", 21).Put(60, y + 275);
        var (cancel, go) = page.PlainAnswers("Cancel", "Go");

        cancel.OnClick(sheet.Cancel);
        // Off at first because the name is still empty; the handler for the name switches it with
        // each change.
        go.OnClick(() => sheet.Submit(name.Value, password.Value)).Interactable = false;
        name.Changed += value => go.Interactable = value != "";
        name.Submitted += _ => password.Select();
        password.Submitted += _ =>
        {
            // Goes through the button, so that the Enter key and a click take the same path. The
            // verdict is read only afterwards, because Submit renews it during the click.
            go.Click();
            if (sheet.isRefused)
                password.WriteOn();
        };

        sheet.Changed += () => (password.Fault, note.Color) = (sheet.isRefused, sheet.isRefused ? Tone.Coral.Shade : Palette.PlainSoft);
    }

    public override void Cancel() => Close(() => done("cancelled"));

    private void Submit(string name, string password)
    {
        // Seven characters are refused, eight are enough.
        isRefused = password.Length < ShortestPassword;
        // Announced for an accepted password too, so that the marks of an earlier refusal go away.
        TellChange();
        if (!isRefused)
            Close(() => done($"{name}, with a password of {password.Length} characters"));
    }
}
