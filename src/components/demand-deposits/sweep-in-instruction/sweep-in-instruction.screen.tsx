import { sweepInScreen } from "./sweep-in-instruction";

export default sweepInScreen({ resource: "sweepInInstructions" });
