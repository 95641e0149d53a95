import { useContext, useEffect, useState } from "react";
import { configuration } from "@/base-models/constants/constants";
import { format, formatDate } from "@/base-models/formatters";
import { Approver, Decided } from "@/framework/elements/api/forms/stored-review";
import { nls } from "./forex-deal.texts";
import { nls as dealTexts } from "./forex-deals.texts";

const texts = nls.forexDeal;

/** Converts the cut-off time to the device's clock, which may differ from the bank's. */
const endOf = (until: string) => Date.parse(until) + Date.now() - (configuration.currentServerDate.getTime() || Date.now());
const left = (end: number) => Math.max(0, Math.floor((end - Date.now()) / 1000));

/** Shows how long an offered rate is still valid, and asks for a confirmation until the user has given it. Approvers aren't asked. */
export function CutOff({ until, isConfirmed }: { until: string; isConfirmed?: boolean }) {
  const isOver = useContext(Decided);
  const isSent = !!useContext(Approver) || isConfirmed;
  const [end] = useState(() => endOf(until));
  const [seconds, setSeconds] = useState(() => left(end));
  useEffect(() => {
    const timer = setInterval(() => setSeconds(left(end)), 1000);
    return () => clearInterval(timer);
  }, [end]);
  if (isOver) return formatDate(until, "dateTimeFormat");
  return seconds ? (
    <span>
      <time>{format(dealTexts.timeVar, { mins: Math.floor(seconds / 60), secs: seconds % 60 })}</time>
      {!isSent && (
        <>
          <br />
          {texts.confirmDeal}
        </>
      )}
    </span>
  ) : (
    <strong role="status">{texts.rateExpired}</strong>
  );
}
