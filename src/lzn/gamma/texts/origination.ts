import beta from "@/lzn/beta/texts/origination";

export default { ...beta };
