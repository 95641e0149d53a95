import { useEffect, useState } from "react";
import { format } from "@/framework/base-models/formatters";
import { nls as settings } from "../forex-deal-settings/view-forex-deal-settings.texts";
import { nls } from "./forex-deal.texts";

const texts = nls.forexDeal;
const left = (until: string) => Math.max(0, Math.ceil((Date.parse(until) - Date.now()) / 1000));

/** How long an offered rate still holds. */
export function CutOff({ until }: { until: string }) {
  const [seconds, setSeconds] = useState(() => left(until));
  useEffect(() => {
    const timer = setInterval(() => setSeconds(left(until)), 1000);
    return () => clearInterval(timer);
  }, [until]);
  return seconds ? (
    <span>
      <time>{format(settings.timeVar, { mins: Math.floor(seconds / 60), secs: seconds % 60 })}</time>
      <br />
      {texts.confirmDeal}
    </span>
  ) : (
    <strong role="status">{texts.rateExpired}</strong>
  );
}
