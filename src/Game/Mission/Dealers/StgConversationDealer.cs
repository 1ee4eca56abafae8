namespace Linxi.Game;

/// <summary>Shows the lines of a conversation, and finishes as soon as the last one appears.</summary>
sealed class StgConversationDealer(StgEventConversation talk) : StgEventDealer
{
    protected override void Execute() => GameMenu.INSTANCE!.talkController.SetConversation(talk.contents, Finish);
}
