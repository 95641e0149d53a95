/*
 * Shows the configuration cards on a page of their own, under a heading.
 */
import { screen } from "@/framework/screen";
import { ConfigurationCards } from "../configuration-cards";
import { nls } from "../configurations.texts";

const configurationsHome = () => ({});

export default screen(configurationsHome, () => <ConfigurationCards />, { heading: nls.header });
