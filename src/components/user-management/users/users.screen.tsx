import { nls } from "../user-search-list.texts";
import { usersScreen } from "./users-screen";

export default usersScreen(nls.header);
