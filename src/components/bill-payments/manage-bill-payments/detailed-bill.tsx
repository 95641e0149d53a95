/*
 * Shows the bill of one registration in a dialog, below the name and logo of its biller. The bill
 * comes with the registration, but the biller is read when the dialog opens, and the content waits
 * for it.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { Rows } from "@/framework/elements/api/display/rows";
import { Portrait } from "@/framework/elements/api/people/portrait";
import type { BillerRegistration } from "@/records/biller-registrations";
import { fetchBiller } from "@/records/billers";
import { relationshipRows } from "../identifiers";
import { nls } from "../manage-bill-payments.texts";

const { labels } = nls;

/** A dialog with the bill that a biller has presented. */
export function DetailedBill({ registration, onClose }: { registration: BillerRegistration; onClose: () => void }) {
  // The registration only has the IDs of its identifiers' labels. `relationshipRows` finds the
  // labels in the biller's specifications, so an entry with `labelId` "7" gets the label of the
  // specification whose `id` is "7".
  const biller = useReading(() => fetchBiller(registration.billerId));
  // The caller must pass a registration that has a bill, since the assertion checks nothing at run
  // time. `BillerTable` keeps to this by offering the action only if `ebill` is set.
  const bill = registration.ebill!;
  return (
    <Modal title={labels.detailedBill} onClose={onClose}>
      <Loaded reading={biller}>
        {(biller) => (
          <>
            <Portrait name={biller.name} picture={biller.logo} size="lg" />
            <h3>{biller.name}</h3>
            <Rows
              rows={[
                ...relationshipRows(registration.relationshipDetails, biller),
                { label: labels.billNumber, value: bill.billNumber },
                { label: labels.billPeriod, value: bill.billPeriod },
                { label: labels.billDate, value: bill.billDate },
                { label: labels.billDueDate, value: bill.dueDate },
                { label: labels.billAmount, value: bill.totalAmount },
                { label: labels.earlyPayDate, value: bill.earlyPayDate },
                { label: labels.earlyPayDiscount, value: bill.earlyPayDiscount },
                { label: labels.earlyPayBillAmount, value: bill.earlyPayBillAmount },
                { label: labels.latePayCharges, value: bill.latePayCharges },
                { label: labels.latePayBillAmount, value: bill.latePayBillAmount },
                { label: labels.description, value: bill.description },
              ]}
            />
          </>
        )}
      </Loaded>
    </Modal>
  );
}
