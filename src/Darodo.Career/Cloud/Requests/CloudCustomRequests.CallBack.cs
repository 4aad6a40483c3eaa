namespace Darodo.Career;

public sealed partial class CloudCustomRequests
{
    /// <summary>The steps that all requests share, from the guards to the success event or the fallback.</summary>
    /// <param name="operation">The request's name in the log.</param>
    /// <param name="revision">Follows that name in the endpoint's.</param>
    public abstract class CallBack(string operation, string revision = "2") : CloudResponseCallBack
    {
        readonly string player = Profile.Id;

        protected string Endpoint => operation + revision;

        /// <summary>The name that a success is announced under; null for none.</summary>
        protected virtual string? Notice => Endpoint;
        protected virtual bool TakesFlag => true;
        protected virtual bool ReleasesBeforeNotice => false;
        protected virtual bool MayGo => !writeRequestSemaphore && ReachabilityChecker.Current.IsVerified;

        public void OnSuccess(Json response)
        {
            if (ReleasesBeforeNotice)
                Release();
            if (Notice is { } notice)
                Shielded(() => SendRequestExecutionSucceded(notice));
            if (!ReleasesBeforeNotice)
                Release();
            try
            {
                if (!response.IsObject)
                    throw new InvalidDataException("The answer is not an object.");
                if (Profile.Id != player)
                    throw new InvalidDataException("The answer is for a player who has since started over.");
                Apply(response);
            }
            catch (Exception error)
            {
                // Screens wait for one of the two events, so an answer that cannot be used has to end as a failure.
                TqDebug.LogWarning($"Exception parsing {operation} response: {error}");
                OnExceptionToDo(error);
                return;
            }
            Shielded(() => Announce(response));
        }

        public void OnException(Exception e)
        {
            ForceReachabilityRecheck();
            Release();
            TqDebug.LogWarning($"Exception from {operation}: {e}");
            OnExceptionToDo(e);
        }

        /// <summary>The fallback: restores what the game does without the server, then raises the failure event.</summary>
        public abstract void OnExceptionToDo(Exception e);

        /// <summary>Posts the request, or runs its fallback at once. The body is built only if it is to be sent.</summary>
        internal void Send(Func<Json> makeBody)
        {
            if (!MayGo)
            {
                canSendFailRequest = 0;
                OnExceptionToDo(new OperationCanceledException(""));
                return;
            }
            var body = makeBody();
            Init();
            Take();
            CloudTransport.Post(Endpoint, body, this);
        }

        protected virtual void Apply(Json answer) { }

        /// <summary>Raises the success event.</summary>
        protected abstract void Announce(Json answer);

        protected virtual void Take() => writeRequestSemaphore |= TakesFlag;

        protected virtual void Release() => writeRequestSemaphore &= !TakesFlag;

        /// <summary>A listener's fault is not the request's: it is logged, and the request still counts as a success.</summary>
        protected void Shielded(Action step)
        {
            try
            {
                step();
            }
            catch (Exception error)
            {
                Log.Error(error, $"A listener of {operation}");
            }
        }
    }
}
