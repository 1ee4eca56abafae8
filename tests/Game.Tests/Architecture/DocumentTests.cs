/*
 * Collects the Markdown pages directly in the root folder and at any depth in art and docs, and
 * checks that their relative links, resolved from the folder of the page, lead to an existing file
 * or folder.
 */
using System.Text.RegularExpressions;

namespace Linxi.Game.Tests;

public class DocumentTests
{
    [Fact]
    public void Every_link_on_the_pages_for_developers_leads_to_a_file()
    {
        string root = Path.GetFullPath(Path.Combine(GameSetup.Options().ContentFolders[0], ".."));
        string[] pages =
        [
            .. Directory.EnumerateFiles(root, "*.md"),
            .. new[] { "art", "docs" }.SelectMany(folder =>
                Directory.EnumerateFiles(Path.Combine(root, folder), "*.md", SearchOption.AllDirectories)),
        ];
        // A target with a scheme such as mailto: is skipped. The capture stops at #, so
        // guide.md#setup is checked as guide.md, and a bare #setup is not checked.
        Assert.Empty(
            from page in pages
            from Match link in Regex.Matches(File.ReadAllText(page), @"\]\((?!\w+:)([^)#]+)")
            let target = link.Groups[1].Value
            where !Path.Exists(Path.Combine(Path.GetDirectoryName(page)!, target))
            select $"{Path.GetRelativePath(root, page)} links to {target}");
    }
}
