/*
 * Joins the profile's view model and its page into a screen.
 */
import { screen } from "@/framework/screen";
import { ProfilePage } from "./profile-page";
import { profile } from "./view-model";

export default screen(profile, (vm) => <ProfilePage vm={vm} />);
