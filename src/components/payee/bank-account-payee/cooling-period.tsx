import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Table } from "@/framework/elements/api/display/table";
import { nls } from "../bank-account-payee.texts";
import { type CoolingSlot, fetchCoolingPeriod } from "./model";

const { cooling: texts } = nls.payments;

/** The task whose limits hold for payments by a network. */
const tasks: Record<string, string> = {
  NEFT: "PC_F_DOM_NEFT",
  RTGS: "PC_F_DOM_RTGS",
  IMPS: "PC_F_DOM_IMPS",
  CRT: "PC_F_SEPA_CREDIT",
  CAT: "PC_F_SEPA_CARD",
};

/** "Up to 1 day(s) 4 hour(s)": only the units that count. */
function durationText({ endDuration }: Pick<CoolingSlot, "endDuration">): string {
  const { days, hours, minutes } = endDuration;
  const units = `${days ? "d" : ""}${hours ? "h" : ""}${minutes ? "m" : ""}` as "d" | "h" | "m" | "dh" | "dm" | "hm" | "dhm";
  return units && format(texts[units], { days, hours, minutes });
}

interface Props {
  network: string;
  isEdit?: boolean;
}

/** What may be sent to a new or changed payee at first, by the limits of the network. */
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
