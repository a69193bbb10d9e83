/*
 * Checks how parts become a dish, first by adding foods straight to a plate, then by tapping trays
 * and pans, where the kitchen itself picks the plate. Each test opens level 1103 for itself and
 * then reads the dish by plate name.
 */
namespace Quillo.Game.Tests.Level;

public sealed class PlateTests : KitchenTest
{
    /// <summary>
    /// Order matters, and a part that does not fit leaves the dish as it was: lettuce straight on a
    /// burger still gives a burger, and cheese before the bun is lost.
    /// </summary>
    [Theory]
    [InlineData("bun", "plate: bun")]
    [InlineData("bun patty", "burger")]
    [InlineData("bun patty cheese tomato lettuce", "house-burger")]
    [InlineData("bun patty lettuce", "burger")]
    [InlineData("bun cheese", "plate: bun")]
    [InlineData("bun patty cheese cheese", "cheeseburger")]
    [InlineData("patty", "")]
    [InlineData("cheese bun", "plate: bun")]
    [InlineData("bun sausage", "plate: bun")]
    [InlineData("dogbun sausage mustard", "mustard-dog")]
    [InlineData("dogbun ketchup sausage", "hotdog")]
    [InlineData("dogbun sausage ketchup mustard", "ketchup-dog")]
    public void Parts_grow_into_the_dish_of_a_recipe(string parts, string dish)
    {
        Open(1103);
        foreach (var part in parts.Split(' '))
            Plate("Plate1").AddChildFood(FoodId(part), onlyPrecheck: false);
        Assert.Equal(dish, OnPlate("Plate1"));
    }

    [Fact]
    public void Each_part_goes_to_the_first_plate_that_can_take_it()
    {
        Open(1103);
        // The third bun finds no free plate and the cheese no patty to lie on, so neither changes
        // anything.
        Tap("BunTray", "DogbunTray", "BunTray", "BunTray", "CheeseTray");
        Assert.Equal(["plate: bun", "plate: dogbun", "plate: bun"], [OnPlate("Plate1"), OnPlate("Plate2"), OnPlate("Plate3")]);

        Tap("PattyTray", "PattyTray");
        Wait(5.2f);
        // The patty of Pan2 goes to Plate1 and gets the first cheese. That of Pan1 passes the
        // dogbun and lands on Plate3, which takes the second cheese because Plate1 has some
        // already. The tomato then goes to Plate1.
        Tap("Pan2", "CheeseTray", "Pan1", "CheeseTray", "TomatoTray");
        Assert.Equal(["tomato-burger", "plate: dogbun", "cheeseburger"], [OnPlate("Plate1"), OnPlate("Plate2"), OnPlate("Plate3")]);
    }

    [Fact]
    public void A_done_patty_waits_in_its_pan_for_a_bun()
    {
        Open(1103);
        Tap("PattyTray");
        Wait(5.2f);
        Tap("Pan1");
        Assert.False(Cooker("Pan1").IsIdle);
        Tap("BunTray", "Pan1");
        Assert.Equal((true, "burger"), (Cooker("Pan1").IsIdle, OnPlate("Plate1")));
    }

    [Fact]
    public void A_plate_shows_the_parts_of_its_dish()
    {
        Open(1103);
        foreach (var part in new[] { "bun", "patty", "cheese", "tomato", "lettuce" })
        {
            Assert.False(Node("Plate1/Level0/Scale/flag").ActiveSelf);
            Plate("Plate1").AddChildFood(FoodId(part), onlyPrecheck: false);
        }

        var shown = Node("Plate1/Level0/Scale").Children.Where(part => part.ActiveSelf).Select(part => part.Name);
        Assert.Equal(["bun", "patty", "cheese", "tomato", "lettuce", "lid", "flag"], shown);
    }
}
