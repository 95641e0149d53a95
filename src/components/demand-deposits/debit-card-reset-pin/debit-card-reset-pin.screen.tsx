import { wrappedComponent } from "@/framework/wrapped-component";
import type { DebitCard } from "../debit-cards";

export default await wrappedComponent<DebitCard>("reset-pin", "creditcard");
