import { home } from "@/components/widgets/pre-login/product-home/home";

export default home();
