/*
 * Shows `LetterDetails` without `byAddress`, so the bank for payment is entered by its code.
 */
import { childScreen } from "@/framework/screen";
import type { LetterApplication } from "../application";
import { LetterDetails } from "./details";

export default childScreen<LetterApplication>((application) => <LetterDetails application={application} />);
