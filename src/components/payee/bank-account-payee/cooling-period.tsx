import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Table } from "@/framework/elements/api/display/table";
import { nls } from "../bank-account-payee.texts";
import { type CoolingSlot, fetchCoolingPeriod } from "./model";

const { cooling: texts } = nls.payments;

/** Codes of the tasks whose limits apply to payments, by network. */
const tasks: Record<string, string> = {
  NEFT: "PC_F_DOM_NEFT",
  RTGS: "PC_F_DOM_RTGS",
  IMPS: "PC_F_DOM_IMPS",
  CRT: "PC_F_SEPA_CREDIT",
  CAT: "PC_F_SEPA_CARD",
};

/** Returns a duration in words, without the units that are zero, e.g. “Up to 1 day(s) 4 hour(s)”. */
function durationText({ endDuration }: Pick<CoolingSlot, "endDuration">): string {
  const { days, hours, minutes } = endDuration;
  const units = `${days ? "d" : ""}${hours ? "h" : ""}${minutes ? "m" : ""}` as "d" | "h" | "m" | "dh" | "dm" | "hm" | "dhm";
  return units && format(texts[units], { days, hours, minutes });
}

interface Props {
  network: string;
  isEdit?: boolean;
}

/** Shows how much a new or changed payee can be paid at first. This depends on the network's limits. */
export function CoolingPeriod({ network, isEdit }: Props) {
  const taskCode = tasks[network];
  const [slots] = useState(() => reading(fetchCoolingPeriod));
  useEffect(() => {
    slots.clear();
    if (taskCode) slots.read(taskCode);
  }, [slots, taskCode]);
  return (
    taskCode && (
      <Loaded reading={slots} placeholder={null}>
        {(found) =>
          found.length > 0 && (
            <section aria-label={texts.heading}>
              <h3>{texts.heading}</h3>
              <p>{isEdit ? texts.edited : texts.added}</p>
              <Table
                label={texts.heading}
                rows={found}
                columns={[
                  { key: "duration", label: texts.duration, value: durationText },
                  { key: "amount", label: texts.amount },
                ]}
              />
              {isEdit && <p>{texts.editedNote}</p>}
            </section>
          )
        }
      </Loaded>
    )
  );
}
