/*
 * Fixes the results of small helpers for rewards, levels, prices, times, numbers and weighted
 * choice by worked examples. Most are plain calls on values. Two tests open a GameRun, one to
 * collect the error that a bad vector reports and one for drawing at random.
 */
namespace Linxi.Game.Tests;

public sealed class CommonToolsTests
{
    /// <summary>
    /// Amounts of one kind are added in the order in which kinds first appear. An amount that
    /// cannot be read counts as 1, and a sum beyond the range of int stays at 2147483647. Pairs of
    /// names are not added but kept once each.
    /// </summary>
    [Theory]
    [InlineData("cash,10;gold,1", "cash,5;boxgold,1", "cash,15;gold,1;boxgold,1")]
    [InlineData(" ", "cash,5", "cash,5")]
    [InlineData("cash,x", "gold,2", "cash,1;gold,2")]
    [InlineData("gold,2147483647", "gold,5", "gold,2147483647")]
    [InlineData("texture,Dragon;P90,P90", "texture,AK47;texture,Dragon;P90,P90", "texture,Dragon;P90,P90;texture,AK47")]
    public void Rewards_are_summed_and_skins_kept_apart(string a, string b, string sum) =>
        Assert.Equal(sum, CommonTools.AddReward(a, b));

    /// <summary>
    /// The second part must read as the number 0 to be dropped, so P90,P90 stays. The empty pair
    /// goes too.
    /// </summary>
    [Theory]
    [InlineData("cash,0;gold,5;silver,0", "gold,5")]
    [InlineData("P90,P90;cash,0;texture,Dragon;,", "P90,P90;texture,Dragon")]
    public void Only_a_real_zero_is_dropped_from_a_reward(string reward, string kept) =>
        Assert.Equal(kept, CommonTools.RemoveUnusedRewardString(reward));

    [Fact]
    public void Levels_begin_at_their_totals()
    {
        int[] totals = [0, 30, 60, 120, 210, 310, 415, 525, 640, 760, 885, 1015, 1150, 1290, 1435, 1585, 1735];
        // One point below a total is still the level before: 29 gives level 1 and 30 gives level
        // 2. The first row asks for -1, which gives level 0.
        Assert.All(totals.Index(), at =>
            Assert.Equal((at.Index, at.Index + 1), (CommonTools.GetLevel(at.Item - 1), CommonTools.GetLevel(at.Item))));
        // 75 is 15 points into the 60 that lie between 60 and 120.
        Assert.Equal(0.25f, CommonTools.GetLevelPercent(75));
    }

    /// <summary>
    /// The price does not simply rise: 600 seconds cost 10 and 601 cost 6. Beyond 7200 each 1200
    /// seconds begun add one gem, so 8400 costs 21 and 8401 costs 22.
    /// </summary>
    [Fact]
    public void Skipping_a_wait_costs_gems_by_its_length() => Assert.Equal(
        [0, 2, 10, 6, 10, 15, 20, 21, 21, 22],
        new[] { 0, 1, 600, 601, 1800, 3600, 7200, 7201, 8400, 8401 }.Select(CommonTools.GetTimeCostGold));

    [Fact]
    public void Times_are_written_with_as_many_fields_as_they_need()
    {
        // Whole seconds leave out the hours below 3600 and do not pad them, whereas a TimeSpan
        // pads its hours to two digits and puts days in front.
        Assert.Equal(["00:59", "01:05", "1:00:00", "1:02:05"], new[] { 59, 65, 3600, 3725 }.Select(CommonTools.FormatTime));
        Assert.Equal(["02:03:04", "1:02:03:04"], new TimeSpan[] { new(2, 3, 4), new(1, 2, 3, 4) }.Select(CommonTools.FormatTime));
    }

    [Fact]
    public void Numbers_snap_and_damp()
    {
        // A tie goes to the lower value, so 2.5 becomes 2, and values outside the list take its
        // nearest end.
        Assert.Equal([1, 2, 3, 3], new[] { -5, 2.5f, 2.6f, 9 }.Select(value => CommonTools.Approximate(value, [1, 2, 3])));
        // A tenth of the distance is covered, here 1 of 10, but no less than 0.5. From 9.8 that
        // least step would overshoot, so the result stops at 10.
        Assert.Equal(1, MeshBakerUtil.Damp(0, 10, 0.9f, 0.5f), tolerance: 1e-5);
        Assert.Equal((10, -0.5f), (MeshBakerUtil.Damp(9.8f, 10, 0.9f, 0.5f), MeshBakerUtil.Damp(0, -2, 0.9f, 0.5f)));
    }

    [Fact]
    public void A_vector_is_kept_as_far_as_it_reads()
    {
        using var run = new GameRun();
        // Reading stops at the first bad part, so the 3 behind it is lost and both remaining parts
        // are 0.
        Assert.Equal(new Vector3(1.5f, 0, 0), CommonTools.StringToVector3("1.5,x,3"));
        Assert.Single(run.TakeErrors());
    }

    [Fact]
    public void Random_selection_follows_the_weights()
    {
        using var run = new GameRun();
        // The weight comes first and the value second. Value 0 has weight 1 of 4, so about 1000 of
        // 4000 draws, and value 1 has weight 0 and must not be drawn.
        var list = new RandomList<int>().Add(1, 0).Add(0, 1).Add(3, 2);
        int[] counts = new int[3];
        for (int draw = 0; draw < 4000; draw++)
            counts[list.RandomValue()]++;
        Assert.InRange(counts[0], 900, 1100);
        Assert.Equal(0, counts[1]);
    }
}
