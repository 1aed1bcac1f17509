package com.tovrin.english.brookmead;

import android.app.Notification;
import android.app.NotificationChannel;
import android.app.NotificationManager;
import android.app.PendingIntent;
import android.app.Service;
import android.content.Context;
import android.content.Intent;
import android.media.MediaMetadata;
import android.media.session.MediaSession;
import android.media.session.PlaybackState;
import android.os.Build;
import android.os.IBinder;
import org.json.JSONException;
import org.json.JSONObject;

/**
 * Songs and stories go on with the screen off: the system leaves an app alone that shows what it plays. The page plays, and
 * hears which button was pressed.
 */
public class ListeningService extends Service {
  static Host host;
  /** As the page gives them before the first song. */
  static JSONObject settings = new JSONObject();

  private static JSONObject item;
  private static JSONObject state = new JSONObject();
  private static ListeningService running;

  private MediaSession session;

  /** Nothing ends it. */
  static void show(Context context, JSONObject shown) {
    item = shown;
    Intent service = new Intent(context, ListeningService.class);
    if (item == null) context.stopService(service);
    else if (running != null) running.refresh();
    else if (Build.VERSION.SDK_INT >= 26) context.startForegroundService(service);
    else context.startService(service);
  }

  static void tell(JSONObject told) {
    boolean changed = state.optBoolean("playing") != told.optBoolean("playing");
    state = told;
    if (running == null) return;
    if (changed) running.refresh();
    else running.tellPlace();
  }

  @Override
  public void onCreate() {
    running = this;
    session = new MediaSession(this, "Moq");
    session.setCallback(new MediaSession.Callback() {
      @Override
      public void onPlay() {
        press("play", 0);
      }

      @Override
      public void onPause() {
        press("pause", 0);
      }

      @Override
      public void onStop() {
        press("stop", 0);
      }

      @Override
      public void onRewind() {
        press("seekbackward", 0);
      }

      @Override
      public void onFastForward() {
        press("seekforward", 0);
      }

      @Override
      public void onSeekTo(long place) {
        press("seekto", place / 1000.0);
      }
    });
    session.setActive(true);
    refresh();
  }

  /** A button of the notification names itself. */
  @Override
  public int onStartCommand(Intent intent, int flags, int start) {
    String button = intent == null ? null : intent.getAction();
    if (button != null) press(button, 0);
    return START_NOT_STICKY;
  }

  @Override
  public IBinder onBind(Intent intent) {
    return null;
  }

  @Override
  public void onDestroy() {
    running = null;
    session.release();
  }

  private static void press(String button, double place) {
    try {
      host.tell("mediaButton", new JSONObject().put("button", button).put("position", place));
    } catch (JSONException impossible) {
      throw new IllegalStateException(impossible);
    }
  }

  private void refresh() {
    String title = item == null ? "" : item.optString("title");
    MediaMetadata about = new MediaMetadata.Builder()
        .putString(MediaMetadata.METADATA_KEY_TITLE, title)
        .putLong(MediaMetadata.METADATA_KEY_DURATION, milliseconds("duration"))
        .build();
    session.setMetadata(about);
    tellPlace();
    startForeground(1, notification(title));
    // While it rests, the parent can wipe it away.
    if (!state.optBoolean("playing")) stopForeground(false);
  }

  private void tellPlace() {
    boolean playing = state.optBoolean("playing");
    session.setPlaybackState(new PlaybackState.Builder()
        .setActions(
            PlaybackState.ACTION_PLAY
                | PlaybackState.ACTION_PAUSE
                | PlaybackState.ACTION_STOP
                | PlaybackState.ACTION_REWIND
                | PlaybackState.ACTION_FAST_FORWARD
                | PlaybackState.ACTION_SEEK_TO)
        .setState(
            playing ? PlaybackState.STATE_PLAYING : PlaybackState.STATE_PAUSED, milliseconds("position"), playing ? 1 : 0)
        .build());
  }

  private static long milliseconds(String name) {
    return (long) (state.optDouble(name, 0) * 1000);
  }

  private Notification notification(String title) {
    String channel = settings.optString("androidNotificationChannelId", "audio");
    Notification.Builder shown;
    if (Build.VERSION.SDK_INT >= 26) {
      String name = settings.optString("androidNotificationChannelName", "Audio");
      getSystemService(NotificationManager.class)
          .createNotificationChannel(new NotificationChannel(channel, name, NotificationManager.IMPORTANCE_LOW));
      shown = new Notification.Builder(this, channel);
    } else shown = new Notification.Builder(this);
    boolean playing = state.optBoolean("playing");
    Intent app = new Intent(this, MainActivity.class);
    return shown
        .setSmallIcon(R.mipmap.ic_launcher)
        .setContentTitle(title)
        .setOngoing(playing)
        .setVisibility(Notification.VISIBILITY_PUBLIC)
        .setContentIntent(PendingIntent.getActivity(this, 0, app, PendingIntent.FLAG_IMMUTABLE))
        .addAction(button(android.R.drawable.ic_media_rew, "Rewind", "seekbackward"))
        .addAction(
            playing
                ? button(android.R.drawable.ic_media_pause, "Pause", "pause")
                : button(android.R.drawable.ic_media_play, "Play", "play"))
        .addAction(button(android.R.drawable.ic_menu_close_clear_cancel, "Stop", "stop"))
        .addAction(button(android.R.drawable.ic_media_ff, "Fast Forward", "seekforward"))
        .setStyle(
            new Notification.MediaStyle().setMediaSession(session.getSessionToken()).setShowActionsInCompactView(0, 1, 3))
        .build();
  }

  private Notification.Action button(int picture, String label, String name) {
    Intent press = new Intent(this, ListeningService.class).setAction(name);
    return new Notification.Action.Builder(
            picture, label, PendingIntent.getService(this, 0, press, PendingIntent.FLAG_IMMUTABLE))
        .build();
  }
}
