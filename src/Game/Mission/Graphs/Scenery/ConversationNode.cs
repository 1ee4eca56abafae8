namespace Linxi.Game;

/// <summary>Shows the lines on its object, and finishes when the last one has appeared.</summary>
public sealed class ConversationNode : LogicNode
{
    int talks;

    protected override string? Mistake => Owner.Get<Say>() == null ? "it needs a line to Say" : base.Mistake;

    protected override void OnUpdateStart()
    {
        int talk = ++talks;
        GameMenu.INSTANCE!.talkController.SetConversation(Owner.GetAllBelow<Say>().ConvertAll(line => line.ToTalkLine()), End);

        // After a stop and a new start the first talk still calls this at its end; only the current one counts.
        void End()
        {
            if (talk == talks) DoFinish();
        }
    }
}
