import type { Identifier } from "@/framework/dashboard-context";
import { wrappedComponent } from "@/framework/wrapped-component";

export default await wrappedComponent<{ id?: Identifier }>("reset-pin", "creditcard");
