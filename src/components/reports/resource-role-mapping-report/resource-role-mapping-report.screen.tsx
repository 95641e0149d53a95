/*
 * Asks for a single required parameter, `childRole`, chosen from the fetched roles.
 */
import { fetchRolesById } from "@/records/roles";
import { parameterScreen } from "../parameter-screen";

export default parameterScreen({ parameters: [{ name: "childRole", options: () => fetchRolesById(), required: true }] });
