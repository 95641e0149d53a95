/*
 * Asks for a period, a user type and a party ID, the last two optional.
 */
import { fetchUserTypes } from "@/records/roles";
import { parameterScreen } from "../parameter-screen";

export default parameterScreen({ duration: true, parameters: [{ name: "userType", options: fetchUserTypes }, { name: "partyId" }] });
