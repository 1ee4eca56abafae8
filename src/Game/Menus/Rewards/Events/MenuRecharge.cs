namespace Linxi.Game;

/// <summary>The event that rewards what the player pays.</summary>
[MenuScreen(1123, "recharge")]
public sealed class MenuRecharge : StepEventScreen, IConditionalScreen
{
    protected override NoticeType Type => NoticeType.RECHARGE;

    public static bool Answers(string detail) =>
        IabController.IsOpen && NoticeProgressDatas.GetDataByType(NoticeType.RECHARGE) != null;

    protected override string AmountText(float amount) => Till.PriceText((decimal)amount);
}
