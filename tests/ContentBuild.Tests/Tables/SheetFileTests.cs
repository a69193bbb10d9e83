/*
 * Writes small sheets into a temporary file and checks what SheetFile reads from them, what
 * SheetJson makes of the rows, and how mistakes are told.
 */
using Quillo.ContentBuild.Tables.Sheets;

namespace Quillo.ContentBuild.Tests.Tables;

public sealed class SheetFileTests : IDisposable
{
    private readonly string _file = Path.GetTempFileName();

    public void Dispose() => File.Delete(_file);

    [Fact]
    public void Cells_become_numbers_truths_lists_and_texts()
    {
        // Quotes keep 5 a text, and 80% more is one because it is no number as a whole. Lines with
        // an equals sign become a single row.
        File.WriteAllText(_file, """
            [rows]
            Id | Price | Open | Items  | Code | Name
            1  | 0.99  | true | [1, 2] | "5"  | 80% more

            [settings]
            Energy = 5
            """);

        var sheets = SheetFile.Read(_file);

        Assert.Equal("""[{"Id":1,"Price":0.99,"Open":true,"Items":[1,2],"Code":"5","Name":"80% more"}]""", SheetJson.ToRows(sheets[0]).ToJsonString());
        Assert.Equal("""[{"Energy":5}]""", SheetJson.ToRows(sheets[1]).ToJsonString());
    }

    [Theory]
    [InlineData("Id | Name", 1)]
    [InlineData("[rows]\nId | Name\n1 | a | b", 3)]
    [InlineData("[rows]\nId | Name\n\n1", 4)]
    public void A_mistake_is_told_with_its_line(string text, int line)
    {
        File.WriteAllText(_file, text);

        Assert.Equal(line, Assert.Throws<ContentException>(() => SheetFile.Read(_file)).Problem.Line);
    }

    [Fact]
    public void Asking_for_a_column_that_is_not_there_fails_unless_sheets_may_do_without_it()
    {
        File.WriteAllText(_file, "[rows]\nId | Name\n1 |");
        var row = SheetFile.Read(_file)[0].Rows[0];

        // The cell after the bar is empty but its column exists, so it reads as an empty text and
        // does not throw.
        Assert.Equal("", row["Name"]);
        Assert.Throws<ContentException>(() => row["Nmae"]);
        Assert.Throws<ContentException>(() => row.Number("Price"));
        Assert.Equal(7, row.Number("Price", blank: 7));
    }
}
