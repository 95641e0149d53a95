import { wrappedComponent } from "@/framework/wrapped-component";

export default await wrappedComponent("alerts-subscription", "alerts", { moduleId: "CH" });
