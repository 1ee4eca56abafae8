/*
 * Only supplies its state; DemoPage shows and hides the widgets.
 */
namespace Linxi.Game;

public sealed class DemoMission : DemoPage
{
    protected override int State => DemoTopbar.ARSENAL_MISSION;
}
