/*
 * Shows the wrapped component reset-pin from creditcard, with a debit card as its parameters.
 */
import { wrappedComponent } from "@/framework/wrapped-component";
import type { DebitCard } from "@/records/debit-cards";

export default wrappedComponent<DebitCard>("reset-pin", "creditcard");
