import { screenOf } from "@/framework/screen";
import type { LetterApplication } from "../application";
import { LetterDetails } from "./details";

export default screenOf<LetterApplication>((application) => <LetterDetails application={application} />);
