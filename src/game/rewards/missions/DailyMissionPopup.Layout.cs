/*
 * Builds the dialog's objects and stores them in fields that the other half of the class fills and
 * switches. Pieces for different states are all created here, some at the same spot, and
 * OnWillEnter decides which are active.
 */
using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

public partial class DailyMissionPopup
{
    private DailyMissionPlay missionObj = null!;
    private Labelled titleText = null!;
    private Text desText = null!;
    private TextButton button = null!;
    private SceneObject closeButton = null!, timeText = null!, finishedText = null!, leaves = null!, rewardObj = null!, effectObj = null!;
    private Image mainIconImage = null!, progressIconImage = null!;
    private Image[] mirrorImages = [];
    private CoinBar coinBar = null!;

    public static void Layout(SceneObject root) => root.Add<DailyMissionPopup>().Build();

    private void Build()
    {
        var dialog = Dialog(330, 960, "Daily mission", Tone.Coral);
        var panel = dialog.Owner;
        (titleText, closeButton) = (dialog.Title, dialog.Close!.Owner);

        panel.Window(Tone.Coral, corner: 28, light: .6f).Span(112, 416, 608, 614);
        leaves = panel.Leaves(235, 150, count: 26, seed: 5).Put(360, 570).Owner;
        mirrorImages =
        [
            panel.Icon("Left", "mission", 98).Put(232, 524).Turned(-16),
            panel.Icon("Right", "mission", 98).Put(488, 524).Turned(14),
        ];
        mainIconImage = panel.Icon("Mark", "mission", 160).Put(360, 508).Swaying();
        // Shares its place with the "Finished" badge below, so only one of the two may be active
        // at a time.
        timeText = MissionClock.Make(panel, 24).Put(360, 614).Owner;
        finishedText = panel.Badge("Finished", "Finished", Tone.Leaf, size: 26).Put(360, 614).Owner;
        desText = panel.Lines("Text", "", 25).Put(360, 684);

        effectObj = panel.Rays(84, Color.Hex("#FFC85E"), opacity: 1).Put(540, 764).Owner;
        // The view has to exist first, because DailyMissionPlay takes it and the icon is read from
        // it.
        var view = DailyMissionView.Make(panel, 326).Put(315, 764);
        (missionObj, progressIconImage) = (Owner.Add(new DailyMissionPlay(view)), view.progressIconImage!);
        // Shows the count of the first reward only, from the same list that the quest pays out in
        // full.
        var coins = Good.Prize("coin", DailyMissionData.DailyMissionReward[0].rewardCount);
        rewardObj = panel.Goods("Reward", [coins], 46, align: TextAlign.Left).Put(508, 764).Children[0];

        // ButtonAction checks the name "Continue", so renaming this button would make its presses
        // do nothing.
        button = panel.TextButton("Continue", "CONTINUE", Tone.Leaf).Put(360, 872).OnClick(OnButton).PressedByEnter();
        coinBar = CoinBar.AddTo(Owner);
    }
}
