/*
 * Makes the public home page the screen, with its default options.
 */
import { publicHome } from "@/components/widgets/pre-login/product-home/home";

export default publicHome();
