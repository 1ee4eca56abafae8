/*
 * Walks through the store entries and package rows and asserts that what they offer can be shown
 * and handed out. Titles follow the global Profile.Language, so the tests switch it before they
 * read one.
 */
namespace Linxi.Game.Tests;

/// <summary>Whatever is sold for money exists, and has a picture and words in every language.</summary>
public sealed class StoreContentTests
{
    [Fact]
    public void Whatever_the_store_sells_has_its_picture_its_words_and_its_goods()
    {
        using var run = new GameRun();
        // The loop below would pass on an empty store, so the count is bounded first.
        Assert.InRange(StoreEntry.All.Count(), 41, int.MaxValue);
        foreach (var entry in StoreEntry.All)
        {
            Assert.NotNull(Assets.Get<Texture>(entry.Picture));
            foreach (string language in WordResources.Languages)
            {
                // Title takes no language of its own and reads the profile, while the offer's
                // words are asked for by language.
                Profile.Language = language;
                Assert.NotEqual("", entry.Title);
                if (entry.Offer is { } offer) Assert.NotEqual("", WordResources.GetWord(offer.descript, language));
            }
            KnownReward.Check(entry.Reward);
        }
        // The distinct titles of a language cannot outnumber the entries, so the sum is reached
        // only if no two entries share a title. With 41 entries and 2 languages it must be 82.
        Assert.Equal(WordResources.Languages.Count * StoreEntry.All.Count(), WordResources.Languages.Sum(Titles));
    }

    [Fact]
    public void A_package_sells_the_weapons_that_it_names_and_costs_less_than_its_list_price()
    {
        using var run = new GameRun();
        foreach (var row in PackageDatas.alllist)
        {
            // A weapon is written with its name twice, as in P90,P90, which tells it from amounts
            // such as cash,10.
            var weapons = RewardItem.Parse(row.rewardString).Where(item => item.IsNamedTwice).Select(item => item.Kind);
            Assert.Equal(row.Guns.Order(), weapons.Order());
            // An originPrice of 0 means that there is no list price to compare with.
            Assert.True(row.originPrice == 0 || row.price < row.originPrice, row.name);
        }
    }

    /// <summary>
    /// Leaves the profile in the given language, so a caller that needs another must set it again.
    /// </summary>
    static int Titles(string language)
    {
        Profile.Language = language;
        return StoreEntry.All.Select(entry => entry.Title).Distinct().Count();
    }
}
