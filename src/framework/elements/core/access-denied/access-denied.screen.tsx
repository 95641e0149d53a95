import { screen } from "@/framework/screen";

export default screen(
  () => ({}),
  () => <p role="alert">Access denied</p>,
);
