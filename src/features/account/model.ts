export interface LoginUser {
  id: string | number | null;
  email: string | null;
  phone: string | null;
  username: string | null;
  phoneAreaCode: string | null;
  avatar: string | null;
  name: string | null;
  regArea: string | null;
}
