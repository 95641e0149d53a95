import { home } from "./home";
import { Notices } from "./notices";

export default home(<Notices />);
