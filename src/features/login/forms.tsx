/*
 * Draws the sign-in card and the cards that branch off from it, for registration and for changing
 * the password. What is typed into a field lands in a signal, and a button or the Enter key starts
 * the action, which SignIn checks and sends. The sign-in card is bound to SignIn's own signals,
 * while the branch cards hold theirs locally and hand over the values on submission. Moving
 * between cards is left to the caller's callbacks.
 */
import { type Signal, useSignal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import { Button, Heading, Pressable, Row, TextInput } from '@/ui';
import css from './login.module.css';
import type { SignIn } from './SignIn';

interface FieldProps {
  name: string;
  label: string;
  hint: string;
  value: Signal<string>;
  password?: boolean;
  onEnter(): void;
}

/**
 * Only the hint is split off, to become the placeholder; everything else goes on to TextInput, the
 * label included, although it is also drawn beside the input.
 */
function Field({ hint, ...input }: FieldProps) {
  return (
    <Row gap={20}>
      <span class={css.fieldLabel}>{input.label}</span>
      <TextInput {...input} grow placeholder={hint} />
    </Row>
  );
}

export function Card({ name, title, children }: { name: string; title?: string; children: ComponentChildren }) {
  return (
    <section class={css.card} data-anchor={name} data-surface="dark">
      {title && <Heading center>{title}</Heading>}
      {children}
    </section>
  );
}

interface SignInFormProps {
  signIn: SignIn;
  onSubmit(): void;
  onRegister(): void;
  onChangePassword(): void;
}

/**
 * The fields share SignIn's signals, so credentials that SignIn recalls or adopts after a
 * registration appear here without any copying. Submission goes through onSubmit, so the caller
 * decides when the form is sent.
 */
export function SignInForm({ signIn, onSubmit, onRegister, onChangePassword }: SignInFormProps) {
  return (
    <Card name="login" title="账号登录">
      <Field name="s1" label="账号" hint="请输入账号" value={signIn.account} onEnter={onSubmit} />
      <Field name="s2" label="密码" hint="请输入密码" value={signIn.password} onEnter={onSubmit} password />
      <Row gap={28}>
        <Button name="btn_quickres" kind="lacquer" grow onClick={() => signIn.quickRegister()}>
          一键注册
        </Button>
        <Button name="btn_login" grow onClick={onSubmit}>
          登 录
        </Button>
      </Row>
      <Row justify="around">
        <Pressable name="btn_changeRes" class={css.link} onClick={onRegister}>
          注册账号
        </Pressable>
        <Pressable name="btn_changePassword" class={css.link} onClick={onChangePassword}>
          修改密码
        </Pressable>
      </Row>
    </Card>
  );
}

interface BranchFormProps {
  signIn: SignIn;
  onBack(): void;
}

export function RegistrationForm({ signIn, onBack }: BranchFormProps) {
  // These signals live as long as the mounted card: a half-typed registration is gone after going
  // back, and the sign-in form is untouched until SignIn adopts the new account.
  const account = useSignal('');
  const password = useSignal('');
  const submit = () => signIn.register(account.value, password.value);
  // Goes back without waiting for the reply. The generated account and password are filled into
  // the sign-in form when the reply comes, so nothing on this card is needed any more.
  const quickRegister = () => {
    signIn.quickRegister();
    onBack();
  };
  return (
    <Card name="zhuce" title="注册账号">
      <Field name="s1" label="账号" hint="4-16个字" value={account} onEnter={submit} />
      <Field name="s2" label="密码" hint="6-16个字" value={password} onEnter={submit} password />
      <Row gap={28}>
        <Button name="btn_quickres2" kind="lacquer" grow onClick={quickRegister}>
          一键注册
        </Button>
        <Button name="btn_onResBtn" grow onClick={submit}>
          注 册
        </Button>
      </Row>
      <Row justify="center">
        <Pressable name="btn_toBackMainZhuce" class={css.link} onClick={onBack}>
          返回登录
        </Pressable>
      </Row>
    </Card>
  );
}

export function PasswordForm({ signIn, onBack }: BranchFormProps) {
  const account = useSignal('');
  const oldPassword = useSignal('');
  const newPassword = useSignal('');
  const confirmation = useSignal('');
  // Reads the signals at the moment of submission. The confirmation is compared with the new
  // password in the form checks and is not sent to the server.
  const submit = () =>
    signIn.changePassword({
      account: account.value,
      oldPassword: oldPassword.value,
      newPassword: newPassword.value,
      confirmation: confirmation.value,
    });
  return (
    <Card name="forgetpw" title="修改密码">
      <Field name="s1" label="账号" hint="请输入账号" value={account} onEnter={submit} />
      <Field name="s2" label="旧密码" hint="请输入旧密码" value={oldPassword} onEnter={submit} password />
      <Field name="s3" label="新密码" hint="6-16个字" value={newPassword} onEnter={submit} password />
      <Field name="s4" label="确认" hint="再次输入新密码" value={confirmation} onEnter={submit} password />
      <Row gap={28}>
        <Button name="btn_toBackMainForget" kind="lacquer" grow onClick={onBack}>
          返 回
        </Button>
        <Button name="btn_onPasswordBtn" grow onClick={submit}>
          修 改
        </Button>
      </Row>
    </Card>
  );
}
