namespace Linxi.Game;

/// <summary>The event that rewards the gems that the player spends.</summary>
[MenuScreen(1124, "consume")]
public sealed class MenuConsume : StepEventScreen, IConditionalScreen
{
    protected override NoticeType Type => NoticeType.CONSUME;

    public static bool Answers(string detail) => NoticeProgressDatas.GetDataByType(NoticeType.CONSUME) != null;

    protected override string AmountText(float amount) => new Price(MoneyType.Gold, (int)amount).Text;
}
