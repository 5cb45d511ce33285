namespace Dravik.Tools.Gallery;

static class PrivacySamples
{
    static Sample GdprOptOutWithServer => new("GdprOptOutPopup") { Config = { ["App.GdprDeleteDataUrl"] = "https://example.org/data" } };

    static Sample GdprAnswered => new("GdprPopup")
    {
        Then = visit =>
        {
            visit.Click("AgeButton");
            visit.Click("AnalyticsButton");
        },
    };
}
