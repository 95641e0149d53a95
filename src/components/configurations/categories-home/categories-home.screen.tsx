import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";

/** Starts with the types. Each further step is a page of its own, so that Back leads through them. */
export default screen(
  () => ({}),
  () => <Component name="categories" family="configurations" />,
);
