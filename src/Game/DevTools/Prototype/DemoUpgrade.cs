/*
 * Only names its state; DemoPage does the showing and hiding.
 */
namespace Linxi.Game;

public sealed class DemoUpgrade : DemoPage
{
    protected override int State => DemoTopbar.ARSENAL_UPGRADE;
}
