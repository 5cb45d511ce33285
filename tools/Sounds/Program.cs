/*
 * Draws each recipe, writes it as a WAV file below the given folder, replacing one of that name,
 * and prints a line of its measurements.
 */
using System.Globalization;
using Dravik.Tools.Sounds;

// Makes all sounds anew: dotnet run --project tools/Sounds -- content/sounds
if (args is not [var folder])
{
    Console.Error.WriteLine("usage: Sounds FOLDER");
    return 1;
}
foreach (var recipe in Recipes.All)
{
    var file = Path.Combine(folder, recipe.Name + ".wav");
    // Names such as block/pop hold a slash, so the subfolder has to exist before the file is
    // written.
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    var data = recipe.Make();
    File.WriteAllBytes(file, data);
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{recipe.Name,-14} {Report.Of(data)}"));
}
return 0;
