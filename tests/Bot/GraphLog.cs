namespace Linxi.Bot;

/// <summary>Prints a line when a node of a logic graph begins, with the health that the hero and the boss have left.</summary>
sealed class GraphLog
{
    HashSet<LogicNode> running = [];

    public void Step()
    {
        var active = Scene.All<LogicRoot>().SelectMany(root => root.nodeList).Where(node => node.isActive).ToHashSet();
        foreach (var node in active.Except(running))
            Console.WriteLine($"{Time.Now,7:0.0}  hero {HeroController.INSTANCE?.hp,3:0}  "
                + $"boss {100 * LogicRoot.bossInstance?.BossHpPercent(),3:0} %  {node.GetType().Name} {node.Owner.Name}");
        running = active;
    }
}
