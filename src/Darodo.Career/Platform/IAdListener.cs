/*
 * Receives the outcome of connecting, loading and showing. Load and show answers name their
 * placement, so one listener can serve several.
 */
namespace Darodo.Career;

/// <summary>Takes the answers of an <see cref="IAdService"/>.</summary>
public interface IAdListener
{
    void Connected();

    void ConnectFailed(string error, string message);

    void Loaded(string placement);

    void LoadFailed(string placement, string error, string message);

    void ShowFailed(string placement, string error, string message);

    /// <summary>
    /// Only a sign of progress: the show is still open until ShowEnded or ShowFailed arrives.
    /// </summary>
    void ShowBegan(string placement);

    void Clicked(string placement);

    void ShowEnded(string placement, AdEnding ending);
}
