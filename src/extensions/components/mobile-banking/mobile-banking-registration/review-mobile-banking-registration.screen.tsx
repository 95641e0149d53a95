/*
 * Lists the requested change beside the registered details, and sends it once the user confirms.
 * An account that isn't being changed falls back to the registered one.
 */
import { getDate } from "@/base-models/dates";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { nls } from "../mobilebankingregistration.texts";
import { nls as details } from "./texts";
import type { RegistrationRequest } from "./view-model";

const { mobreg: labels } = nls;

export default reviewScreen<RegistrationRequest>((data, send) => {
  const { registration } = data;
  // The default applies whenever the argument is undefined. A new registration has no date yet, so
  // its repeated rows get today's date, while a change such as "MA" passes undefined and keeps the
  // registered date.
  const rows = (dateOfRegistration = registration?.dateOfRegistration) => [
    { label: labels.customerId, value: registration?.customerId },
    { label: labels.mobile, value: data.action ?? data.status },
    { label: labels.primaryacntnum, value: data.primaryAccount ?? registration?.primaryAccount },
    { label: labels.secndryactnum, value: data.secondaryAccount ?? registration?.secondaryAccount },
    { label: labels.mobilenum, value: registration?.mobileNumber },
    { label: labels.newmobilenum, value: data.newMobileNumber },
    { label: labels.dateofregistration, value: dateOfRegistration },
  ];
  return (
    <Review
      transactionName={labels.mobile}
      rows={rows()}
      repeats={() => ({ rows: rows(data.status === "R" ? getDate("ISO_DATE") : undefined) })}
      confirmation={{ successMessage: details.requestsubmittedsuccess, home: labels.ok }}
      onConfirm={send}
    />
  );
});
