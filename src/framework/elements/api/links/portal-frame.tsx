import { useEffect, useId, useRef, useState } from "react";
import { flushSync } from "react-dom";
import { isSafeUrl } from "@/base-models/is-safe-url";
import { nls as portal } from "@/base-models/portal";
import { type Posted, submitForm } from "@/base-models/post-form";
import { FailedCall } from "@/base-models/request";
import { helpDesk } from "@/framework/session/help-desk";
import { Failed } from "../calls/failed";
import { EmptyState } from "../display/empty-state";
import { nls } from "./outside-pages.texts";
import styles from "./portal-frame.module.css";

interface Props {
  label: string;
  /** Requests the address of the portal's first page, and the data to send to it. */
  begin: () => Promise<Posted>;
  /** The operation by which the portal reports that it's ready. */
  ready: string;
  /** Requests the page that follows then. The bank may ask for a second factor first. */
  next: (data: { msg?: string }) => Promise<Posted>;
}

/** Everything that a portal's page may need. It can't replace the bank's page. */
const allowed = "allow-scripts allow-forms allow-same-origin allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox";

/** Parses a message from another window. Undefined if it isn't JSON. */
function parseMessage(data: unknown): { operation?: string; data?: { msg?: string } } | undefined {
  try {
    return typeof data === "string" && data ? JSON.parse(data) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Shows a partner's portal within the page. Only messages from the portal's own page count. The help desk can't open it, as it would act as
 * the customer there.
 */
export function PortalFrame(props: Props) {
  const [tries, setTries] = useState(0);
  if (helpDesk()) return <EmptyState title={nls.customerOnly} />;
  return <Visit key={tries} {...props} onRetry={() => setTries(tries + 1)} />;
}

function Visit({ label, begin, ready, next, onRetry }: Props & { onRetry: () => void }) {
  const name = useId();
  const frame = useRef<HTMLIFrameElement>(null);
  const origin = useRef("");
  const [failed, setFailed] = useState(false);
  const [declined, setDeclined] = useState(false);
  /** True if the bank has returned no usable address. Another try wouldn't help. */
  const [missing, setMissing] = useState(false);
  const [pages, setPages] = useState(0);
  const calls = useRef({ begin, next });
  calls.current = { begin, next };

  useEffect(() => {
    let open = true;
    let asking = false;
    const show = async (call: () => Promise<Posted>) => {
      if (asking) return; // a portal may say more than once that it is ready
      asking = true;
      try {
        const page = await call();
        if (!open) return;
        const { address } = page;
        setFailed(false);
        setMissing(!isSafeUrl(address));
        if (!isSafeUrl(address)) return;
        origin.current = new URL(address, location.href).origin;
        // Each page has a frame of its own. In a common one, Back would lead to the previous page, which would report at once that it's
        // ready, and lead forward again.
        flushSync(() => setPages((count) => count + 1));
        submitForm(page, name);
      } catch (error) {
        if (!(error instanceof FailedCall)) throw error; // the user has already seen the bank's message
        if (!open) return;
        setFailed(true);
        setDeclined(error.statusText === "abort");
      } finally {
        asking = false;
      }
    };
    const onMessage = ({ source, origin: from, data }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || from !== origin.current) return;
      const message = parseMessage(data);
      if (message?.operation === ready) show(() => calls.current.next(message.data ?? {}));
    };
    window.addEventListener("message", onMessage);
    show(() => calls.current.begin());
    return () => {
      open = false;
      window.removeEventListener("message", onMessage);
    };
  }, [name, ready]);

  return (
    <>
      {missing && <EmptyState title={portal.missing} />}
      {failed && <Failed onRetry={onRetry} text={declined ? nls.declined : undefined} />}
      <iframe key={pages} ref={frame} name={name} title={label} hidden={failed || missing} className={styles.frame} sandbox={allowed} />
    </>
  );
}
