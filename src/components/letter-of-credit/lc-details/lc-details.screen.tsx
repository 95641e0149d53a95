import { screenOf } from "@/framework/screen";
import type { LetterApplication } from "../application";
import { AmountAndExpiry, Availability, Confirmation, Parties, Terms } from "./details";

export default screenOf<LetterApplication>((application) => (
  <>
    <Parties application={application} />
    <AmountAndExpiry application={application} />
    <Availability application={application} />
    <Confirmation application={application} />
    <Terms application={application} />
  </>
));
