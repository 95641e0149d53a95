import type { LetterApplication } from "@/components/letter-of-credit/application";
import { LetterDetails } from "@/components/letter-of-credit/lc-details/details";
import { childScreen } from "@/framework/screen";

/** The bank with which the credit is available can also be named by its address. */
export default childScreen<LetterApplication>((application) => <LetterDetails application={application} byAddress />);
