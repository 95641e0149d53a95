import { Button, Menu } from "@mantine/core";
import { useState } from "react";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import type { SweepStatus } from "@/records/liquidity";
import { downloadSweeps, type Medium, type SweepPeriod } from "./sweeps";
import { nls } from "./view-sweep-log.texts";

/**
 * Downloads the sweeps of a period. The document contains those of all structures, even if the page lists only one structure's. A note
 * explains the password of the PDF.
 */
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
