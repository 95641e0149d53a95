import { wrappedComponent } from "@/framework/wrapped-component";

export default await wrappedComponent("manage-alerts-subscription", "alerts");
