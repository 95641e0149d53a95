import { type ComponentParams, screen } from "@/framework/screen";
import { ConfigurationCards } from "../configuration-cards";
import { nls } from "../configurations.texts";

const configurationsHome = ({ dashboard }: ComponentParams) => ({
  opened() {
    dashboard.headerName = nls.header;
  },
});

export default screen(configurationsHome, () => <ConfigurationCards />);
