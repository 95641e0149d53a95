import { Button, Menu } from "@mantine/core";
import { useState } from "react";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import type { SweepStatus } from "@/records/liquidity";
import { downloadSweeps, type Medium, type SweepPeriod } from "./sweeps";
import { nls } from "./view-sweep-log.texts";

/** The sweeps of a period as a document, which holds those of all structures, also where only one's are listed. One of the two kinds has a password, which is told. */
export function SweepDocuments({ status, period, structureId }: { status: SweepStatus; period: SweepPeriod; structureId?: string | null }) {
  const [isNoted, note] = useState(false);
  const [download, busy] = useCall((medium: Medium) => {
    if (medium === "pdf") note(true);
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
      {isNoted && <PasswordNote texts={nls} onClose={() => note(false)} />}
    </>
  );
}
