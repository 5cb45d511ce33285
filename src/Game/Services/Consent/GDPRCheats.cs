namespace Dravik.Services.Consent;

/// <summary>The switch counts from the next start.</summary>
public sealed class GDPRCheats : IRovudezDebugOption
{
    public void ForceGdprPopup() => PlayerPrefs.SetInt(ConsentKeys.ForceGdprPopup, 1);

    public void RemoveForceGdprPopup() => PlayerPrefs.DeleteKey(ConsentKeys.ForceGdprPopup);
}
