/*
 * Renders a short note on a biller: its type, the means of payment it takes and, if it has a
 * sample bill, a button that shows this in a dialog. A single `open` flag decides whether the
 * dialog exists at all.
 */
import { Button, Image } from "@mantine/core";
import { useState } from "react";
import { withLabel } from "@/base-models/formatters";
import { fetchPicture } from "@/framework/elements/api/calls/contents";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import type { Biller } from "@/records/billers";
import { sourcesOf } from "./payment-form";
import { nls } from "./register-biller.texts";

const { labels, billerType } = nls;

/** Says what type of biller it is and how it can be paid, and shows a sample bill. */
export function BillerNote({ biller }: { biller: Biller }) {
  const [open, setOpen] = useState(false);
  return (
    <>
      {withLabel(labels.billerType, billerType[biller.type])}. {sourcesOf(biller)}{" "}
      {biller.sampleBill?.value && (
        <Button variant="subtle" size="compact-sm" onClick={() => setOpen(true)}>
          {labels.viewSampleBill}
        </Button>
      )}
      {open && <SampleBill id={biller.sampleBill!.value} onClose={() => setOpen(false)} />}
    </>
  );
}

/**
 * It's a component of its own so that its hook runs only once the dialog is opened; in
 * `BillerNote`, the picture would be requested for every note shown.
 */
function SampleBill({ id, onClose }: { id: string; onClose: () => void }) {
  const picture = useReading(() => fetchPicture(id));
  return (
    <Modal title={labels.sampleBill} onClose={onClose}>
      <Loaded reading={picture}>{(address) => <Image src={address} alt={labels.sampleBill} fit="contain" mah="70vh" />}</Loaded>
    </Modal>
  );
}
