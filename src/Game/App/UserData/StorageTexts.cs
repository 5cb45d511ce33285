using Dravik.Engine.Storage;
using Dravik.Ui.Texts;

namespace Dravik.App.UserData;

public static class StorageTexts
{
    /// <summary>A sentence for the player. What is rare is said in the system's own words.</summary>
    public static string CauseOf(this Localization texts, Exception fault) => fault.ToRefusal() switch
    {
        FileRefusal.HeldByAnother => texts.StorageHeldByAnother,
        FileRefusal.Forbidden => texts.StorageForbidden,
        FileRefusal.DiskFull => texts.StorageDiskFull,
        _ => fault.Message,
    };
}
