/*
 * Passes the notices to the shared public home builder and exports the screen it returns.
 */
import { publicHome } from "./home";
import { Notices } from "./notices";

export default publicHome(<Notices />);
