/*
 * Lays out the help sheet with two tabs, one for the list of questions and one for writing a
 * message. The buttons only call the HelpSheet, which does the work and reports back through its
 * Changed event. The text being written is kept in HelpDesk.Letter, outside the sheet, so it
 * outlasts the page.
 */
using Lexiglade.Device;
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>The look of the help desk's sheet.</summary>
public static class HelpScreen
{
    private const int LongestMessage = 2000;

    public static void Layout(SceneObject page, HelpSheet sheet)
    {
        var head = page.PlainSheet(196, "icon_help", "Help", "Questions and answers", sheet.Cancel);
        // Without a player id, the head keeps its second line and there is no copy button.
        if (sheet.PlayerId is { } id)
            CopyButton(page, head.Line, id, sheet);

        float y = head.ContentTop + 12;
        var tabs = page.PlainTabs(y, ("Questions", "Questions"), ("Write", "Write to us"));
        var questions = page.Child("Pages").Span(44, y + 36, 676, Kit.PlainFoot - 24);
        questions.Add(new HelpList(sheet.Pages, sheet.FirstPage));
        var writing = Writing(page.Layer("Writing"), y + 36, sheet);

        tabs.JumpTo(sheet.OpensOnWriting ? 1 : 0);
        tabs.Picked += Turn;
        // The handler is attached only after the jump, so the first page has to be shown by this
        // call.
        Turn(tabs.Chosen);

        void Turn(int tab) => (questions.Active, writing.Active) = (tab == 0, tab == 1);
    }

    private static void CopyButton(SceneObject page, Text line, string id, HelpSheet sheet)
    {
        const float Left = 142, Room = 410, Icon = 30;
        line.Value = $"ID: {id}";
        // The button is as wide as the text, a gap of 12 and the icon. A text of 200 gives 242,
        // and the icon's middle then lies 106 right of the button's middle, flush with its edge.
        // Longer ids stop at 410 + 42 = 452.
        float width = Math.Min(line.Fit(Room).PreferredWidth, Room) + 12 + Icon;
        var button = page.Child("Copy").Span(Left, 255, Left + width, 299);
        var sign = button.Icon("Sign", "copy", Icon).At((width - Icon) / 2, 0);
        button.Add<HitArea>();
        button.Add<TZLButtonGraphics>().OnClick(() =>
        {
            sheet.CopyId();
            sign.ShowIcon("check");
        });
    }

    private static SceneObject Writing(SceneObject page, float y, HelpSheet sheet)
    {
        page.Fox("read", 170).Put(140, y + 186);
        page.Text("Ask", "What is on your mind?", 28, align: TextAlign.Left).Put(248, y + 66);
        string invite = sheet.CanSend
            ? "An idea, a wrong word, a fault:\ntell us in your own words."
            : "It is saved as a file on this computer.\nPass it on to whoever gave you the game.";
        page.Lines("Invite", invite, 20, Palette.PlainSoft, TextAlign.Left).Put(248, y + 128);
        var message = page.PlainField("Message", "Message", height: 290, limit: LongestMessage).Put(360, y + 380);

        page.PlainNote("Along", "This goes with it, and the last lines of the log:", 20).Put(60, y + 554);
        var data = page.PlainNote("Data", string.Join(", ", sheet.Data), 16);
        (data.Wrap, data.Tags, data.LeastFontSize, data.VerticalAlign) = (true, false, 12, TextVerticalAlign.Top);
        data.Owner.Pivot = Anchors.Center;
        data.Span(60, y + 572, 660, y + 672);
        var outcome = page.Note("Outcome", "", 20, Tone.Moss.Face, TextAlign.Left).Fit(600).Put(60, y + 700);

        // Three buttons of 192 share the row if sending is possible. Otherwise Send is hidden, and
        // the other two widen to 296.
        float width = sheet.CanSend ? 192 : 296, row = Kit.PlainFoot - 76;
        var folder = page.PlainButton("Folder", "Folder", width: width).Put(Kit.PlainLeft + width / 2, row).OnClick(sheet.OpenFolder);
        var send = page.PlainButton("Send", "Send", width: width).Put(360, row).OnClick(() => sheet.Send(message.Value));
        var save = page.PlainButton("Save", "Save", yes: true, width).Put(Kit.PlainRight - width / 2, row);
        save.OnClick(() => sheet.Save(message.Value));
        send.Owner.Active = sheet.CanSend;
        // Save and Send wait for a text that is more than blanks. Folder waits until the sheet has
        // a file.
        folder.Interactable = save.Interactable = send.Interactable = false;

        // Each edit is stored at once. It also clears the outcome, which spoke of the text before
        // the edit, but leaves Folder as it is.
        message.Changed += text =>
        {
            HelpDesk.Letter = text;
            (save.Interactable, send.Interactable, outcome.Value) = (text.Trim() != "", text.Trim() != "", "");
        };

        // The player may have closed an earlier sheet before saving the message.
        message.Value = HelpDesk.Letter;
        sheet.Changed += () => (outcome.Value, folder.Interactable) = (sheet.Outcome, sheet.HasFile);
        return page;
    }
}
