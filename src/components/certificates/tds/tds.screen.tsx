import { wrappedComponent } from "@/framework/wrapped-component";

export default await wrappedComponent("tax-deduction-at-source", "interest-certificates");
