namespace Linxi.Game;

/// <summary>Hands the lines to the talk box; the list goes on as soon as the last one shows.</summary>
sealed class StgConversationDealer(StgEventConversation talk) : StgEventDealer
{
    protected override void Go() => GameMenu.INSTANCE!.talkController.SetConversation(talk.contents, Finish);
}
