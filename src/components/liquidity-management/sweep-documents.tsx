import { Button, Menu } from "@mantine/core";
import { useState } from "react";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Note } from "@/framework/elements/api/display/question";
import type { SweepStatus } from "@/records/liquidity";
import { downloadSweeps, type Medium, type SweepPeriod } from "./sweeps";
import { nls } from "./view-sweep-log.texts";

/** The sweeps of a period as a document, which holds those of all structures, also where only one's are listed. One of the two kinds has a password, which is told. */
export function SweepDocuments({ status, period, structureId }: { status: SweepStatus; period: SweepPeriod; structureId?: string | null }) {
  const [told, tell] = useState(false);
  const [download, busy] = useCall((medium: Medium) => {
    if (medium === "pdf") tell(true);
    return downloadSweeps(medium, status, period);
  });
  return (
    <>
      <Menu position="bottom-end">
        <Menu.Target>
          <Button variant="default" loading={busy}>
            {nls.download}
          </Button>
        </Menu.Target>
        <Menu.Dropdown>
          {structureId && <Menu.Label>{nls.ofAll}</Menu.Label>}
          {optionsOf(nls.documents).map(({ value, label }) => (
            <Menu.Item key={value} onClick={() => download(value)}>
              {label}
            </Menu.Item>
          ))}
        </Menu.Dropdown>
      </Menu>
      {told && (
        <Note title={nls.passwordNotification} onClose={() => tell(false)}>
          <p>{nls.passCombination}</p>
          <p>{nls.passwordExample}</p>
        </Note>
      )}
    </>
  );
}
