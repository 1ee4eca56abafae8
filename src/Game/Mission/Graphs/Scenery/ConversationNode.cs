namespace Linxi.Game;

/// <summary>Shows the lines on its object, and finishes when the last one has appeared.</summary>
public sealed class ConversationNode : LogicNode
{
    protected override string? Mistake => Owner.Get<Say>() == null ? "it needs a line to Say" : base.Mistake;

    protected override void OnUpdateStart() =>
        GameMenu.INSTANCE!.talkController.SetConversation(Owner.GetAllBelow<Say>().ConvertAll(line => line.ToTalkLine()), DoFinish);
}
