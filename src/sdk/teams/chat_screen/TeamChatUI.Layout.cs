/*
 * Builds the chat page and supplies its table with rows. AddTo makes the list, the input field and
 * the connection note, and connects them to the handlers in the rest of the class. The table then
 * asks by index into chatMsgs: GetCellSize answers with a fixed or measured size, and GetCell with
 * a filled row from the pool.
 */
using Lexiglade.Look;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Covey.UI;

public partial class TeamChatUI
{
    private TeamInfoHolder teamInfoHolder = null!;
    private TableView tableView = null!;
    private PaperField chatInputField = null!;
    private SceneObject connecting = null!;

    // Never shown. They only measure the rows.
    private TeamChatNormal chatNormal = null!;
    private TeamChatSystem chatSystem = null!;

    public static TeamChatUI AddTo(SceneObject page, TeamInfoHolder header)
    {
        var root = page.Layer("Chat");
        var chat = root.Add(new TeamChatUI { teamInfoHolder = header });
        root.Sheet("Sheet", corner: 36, lip: 8, shadow: .3f).Span(32, 240, 688, 1140).Owner.Shortened();

        var table = chat.tableView = root.PaperList(new TableView { Spacing = new Vector2(0, 14) }, 44, 256, 676, 1042);
        root.Find("List")!.Shortened();
        // The handlers read chatMsgs when they are called, so ShowLog may replace the whole list,
        // but must refresh the table afterwards.
        table.OnGetTotalCellItemCount += () => chat.chatMsgs.Count;
        table.OnGetCellItemSize += chat.GetCellSize;
        table.OnGetCellItem += chat.GetCell;
        table.OnReleaseCellItem += cell => cell.Get<TeamChatListItem>()!.Abandon();

        var field = chat.chatInputField = root.Field("Input", 624, 76, "Write to your team").Put(360, 1088).AtFoot();
        field.Limit = LongestMessage;
        field.Changed += chat.OnChatTyping;
        field.Submitted += chat.OnChatFinished;
        chat.connecting = field.Owner.Note("Line", "Connecting...", 20, align: TextAlign.Right).At(624 / 2 - 24, 0).Owner.Hidden();

        chat.chatNormal = Measure<TeamChatNormal>(TeamChatNormal.LayoutOther);
        chat.chatSystem = Measure<TeamChatSystem>(TeamChatSystem.Layout);
        return chat;

        T Measure<T>(Action<SceneObject> layout) where T : class
        {
            // Uses the same layout as the real rows, so that a measured height fits what is shown.
            var template = root.Child("Measure").Hidden();
            layout(template);
            return template.Get<T>()!;
        }
    }

    private Vector2 GetCellSize(int index)
    {
        var message = chatMsgs[index];
        if (message.Type is ChatType.JoinRequest or ChatType.HeartRequest)
            return new Vector2(ChatMessageElement.Width, TeamChatRequestJoin.FullHeight);

        // The key has no sender, so equal texts of one type share a size. The cache must be
        // cleared when fonts change, as MeasureAgain does.
        if (!sizes.TryGetValue((message.Type, message.Message), out var size))
        {
            sizes[(message.Type, message.Message)] = size = message.Type == ChatType.Normal
                ? chatNormal.SetMessageTextAndCalculateSize(message.Message)
                : chatSystem.SetMessageTextAndCalculateSize(message.Message);
        }

        return size;
    }

    private SceneObject GetCell(int index)
    {
        var row = PooledCells.Take<TeamChatListItem>(TeamChatListItem.Template, tableView.Content);
        row.SetData(chatMsgs[index]);
        return row.Owner;
    }
}
